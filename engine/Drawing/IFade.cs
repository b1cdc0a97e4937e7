namespace Engine;

/// <summary>Fades everything below it.</summary>
interface IFade
{
    float Alpha { get; }

    /// <summary>As a single picture: nothing in it shines through what covers it.</summary>
    bool FadesAsOne { get; }
}
