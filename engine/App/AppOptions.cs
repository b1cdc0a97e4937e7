namespace Engine;

public sealed record AppOptions
{
    public string Title { get; init; } = "";

    /// <summary>Stands for the window among those of other programs.</summary>
    public Sprite? Icon { get; init; }

    /// <summary>The name of the folder that holds this program's data.</summary>
    public string Folder { get; init; } = "";

    /// <summary>Keeps the data there instead of in the user's own place for it.</summary>
    public string? DataPath { get; init; }

    public Int2 WindowSize { get; init; } = new(540, 960);

    /// <summary>Width of the view divided by its height.</summary>
    public float ViewRatio { get; init; } = 9 / 16f;
}
