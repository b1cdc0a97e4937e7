namespace Halvark;

public enum ServerEnvironment
{
    Production,
    Staging,
    Development,
}
