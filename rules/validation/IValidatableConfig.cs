namespace Tiles;

public interface IValidatableConfig
{
    /// <summary>Replaces invalid values by their defaults and reports them. A dry run repairs in silence.</summary>
    ValidationResult Validate(bool dryRun);
}
