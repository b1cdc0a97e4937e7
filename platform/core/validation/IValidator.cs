namespace Halvark;

/// <summary>Checks what no marker on a single member can. Named by a <see cref="ValidatorAttribute"/>.</summary>
public interface IValidator<in T>
{
    void Validate(T instance, ValidationResult result);
}
