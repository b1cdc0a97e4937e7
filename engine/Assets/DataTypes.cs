namespace Engine;

/// <summary>The types that downloaded trees may be made of.</summary>
public sealed class DataTypes
{
    public void Add<T>(string name, Func<DataReader, T> make) where T : class => throw new NotImplementedException();
}
