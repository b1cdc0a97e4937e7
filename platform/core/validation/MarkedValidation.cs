/*
 * Reads the public properties by reflection, reports each marker's fault, descends into values
 * that can be validated themselves, and finally runs the validator named on the class.
 */
using System.Reflection;

namespace Halvark;

/// <summary>Validates by the markers of a class.</summary>
static class MarkedValidation
{
    public static void Validate(IValidatable instance, ValidationResult result)
    {
        var type = instance.GetType();
        foreach (var member in type.GetProperties())
        {
            var value = member.GetValue(instance);
            foreach (var check in member.GetCustomAttributes<MemberCheckAttribute>())
            {
                if (check.Fault(value) is { } fault) result.AddError($"{member.Name} {fault}");
            }

            (value as IValidatable)?.ValidateWithPrefix(result, member.Name);
        }

        if (type.GetCustomAttribute<ValidatorAttribute>() is not { } named) return;
        // The named class needs a parameterless constructor and must serve as a validator of the
        // runtime type.
        typeof(IValidator<>).MakeGenericType(type).GetMethod("Validate")!.Invoke(Activator.CreateInstance(named.Type), [instance, result]);
    }
}
