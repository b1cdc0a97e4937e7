namespace Engine;

/// <summary>The files that come with the program, named "folder/name" without extension.</summary>
public sealed class Content(string folder)
{
    public string Folder => folder;

    public string? Text(string path) => throw new NotImplementedException();

    public byte[]? Bytes(string path) => throw new NotImplementedException();
}
