/*
 * Starts a validation with a fresh result, and lengthens the path while a member is validated.
 */
namespace Halvark;

public static class ValidatableExtensions
{
    public static ValidationResult Validate(this IValidatable validatable)
    {
        var result = new ValidationResult();
        validatable.Validate(result);
        return result;
    }

    /// <summary>Validates a member, whose faults then carry its name.</summary>
    public static void ValidateWithPrefix(this IValidatable validatable, ValidationResult result, string prefix)
    {
        var outer = result.Prefix;
        result.Prefix = outer == "" ? prefix : $"{outer}.{prefix}";
        validatable.Validate(result);
        // Put back so that later faults of the outer object do not carry this member's name.
        result.Prefix = outer;
    }
}
