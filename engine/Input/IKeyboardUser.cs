namespace Engine;

/// <summary>Has the keyboard until something else is pressed.</summary>
interface IKeyboardUser
{
    SceneObject Object { get; }

    void Typed(string text);

    /// <summary>Runs again while the key is held.</summary>
    void KeyPressed(Key key);

    void KeyboardLost();
}
