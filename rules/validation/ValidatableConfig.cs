using Engine;

namespace Tiles;

/// <summary>A configuration object that repairs itself by the rules its members declare.</summary>
public abstract class ValidatableConfig : IValidatableConfig
{
    public ValidationResult Validate(bool dryRun)
    {
        var messages = Repair();
        if (dryRun || messages.Count == 0) return ValidationResult.Success;
        foreach (var message in messages) Log.Exception(new InvalidDataException(message));
        return new(ResultType.Error, messages);
    }

    /// <summary>Replaces every invalid value and tells what was wrong with it.</summary>
    public IReadOnlyList<string> Repair()
    {
        var messages = new List<string>();
        ConfigRules.Of(GetType()).Apply(this, messages.Add);
        return messages;
    }
}
