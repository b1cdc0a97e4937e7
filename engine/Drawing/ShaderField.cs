namespace Engine;

/// <summary>A declared value, and how it reaches the fragment.</summary>
sealed record ShaderField(string Name, ShaderValue Default)
{
    const int MostFloats = 8;

    /// <summary>The first of its floats among those that travel with the vertices; null: it is the same for a whole draw call.</summary>
    public int? PerVertex { get; private init; }

    public bool IsPicture => Default.Length == ShaderValue.IsPicture;

    public static ShaderField[] Of(Shader shader)
    {
        var (floats, pictures) = (0, 0);
        var fields = new List<ShaderField>();
        foreach (var (name, value) in shader.Defaults.All)
        {
            // The colour of the visual is part of "tint".
            if (name == "_Color") continue;
            var field = new ShaderField(name, value);
            if (shader.PerVertex.Contains(name))
            {
                field = field with { PerVertex = field.IsPicture ? 0 : floats };
                floats += value.Length;
                pictures += field.IsPicture ? 1 : 0;
            }

            fields.Add(field);
        }

        if (floats > MostFloats || pictures > 1)
            throw new InvalidOperationException($"Shader '{shader.Name}' has more values for each vertex than fit: {MostFloats} floats and one picture.");
        return [.. fields];
    }
}
