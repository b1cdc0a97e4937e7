namespace Tiles;

/// <summary>How often and in which order teleporting tiles change places.</summary>
public sealed record TeleportingTilesSchema(int TapCountToTeleport, string? Mode)
{
    public const string RandomModeName = "random";
    public const string NextModeName = "next";

    public bool IsRandomMode => Mode == RandomModeName;
}
