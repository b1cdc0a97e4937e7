namespace Engine;

/// <summary>Fades everything below it.</summary>
interface IFade
{
    float Alpha { get; }
}
