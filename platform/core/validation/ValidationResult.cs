namespace Halvark;

/// <summary>Collects what is wrong with a configuration, each fault with the path of its member.</summary>
public sealed class ValidationResult
{
    readonly List<string> errors = [];

    /// <summary>The dotted path of the member that is being validated.</summary>
    public string Prefix { get; set; } = "";

    public bool IsError => errors.Count > 0;

    public IReadOnlyList<string> Errors => errors;

    public void AddError(string error) => errors.Add(Prefix == "" ? error : $"{Prefix}: {error}");
}
