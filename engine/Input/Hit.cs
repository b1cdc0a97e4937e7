namespace Engine;

/// <summary>An object under a pointer, and the camera that sees it there.</summary>
readonly record struct Hit(SceneObject Object, Camera? Camera);
