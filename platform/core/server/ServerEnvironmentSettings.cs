namespace Halvark;

public sealed class ServerEnvironmentSettings
{
    public string? ServerUrl { get; set; }

    public string? SignatureKey { get; set; }
}
