namespace Halvark;

public interface IValidatable
{
    void Validate(ValidationResult result);
}
