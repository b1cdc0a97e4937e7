namespace Tiles;

/// <summary>Finds the settings that a game flow gives to levels without their own.</summary>
public interface ISchemaConfigProvider<out T> where T : class
{
    string FlowType { get; }

    T? GetSchemaConfig();
}
