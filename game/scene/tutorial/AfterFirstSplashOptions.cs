namespace Tiles;

/// <summary>What a new player sees after the first splash screen.</summary>
public static class AfterFirstSplashOptions
{
    public const string ToSagaMap = "saga_map";
    public const string ToTutorial = "tutorial";
}
