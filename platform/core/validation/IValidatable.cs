namespace Halvark;

/// <summary>
/// A configuration that can tell what is wrong with it. Without a method of its own it is checked by the markers on its
/// members, by the members that can be validated themselves, and by its <see cref="ValidatorAttribute"/>.
/// </summary>
public interface IValidatable
{
    void Validate(ValidationResult result) => MarkedValidation.Validate(this, result);
}
