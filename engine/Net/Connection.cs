namespace Engine;

/// <summary>What leads from this machine to the internet.</summary>
public enum Connection
{
    None,
    PhoneNetwork,
    LocalNetwork,
}
