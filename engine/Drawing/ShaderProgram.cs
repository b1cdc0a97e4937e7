/*
 * Links one GLSL program for a shader and, before a draw call, loads its uniforms and textures.
 * Make compiles the texts of ShaderSource and wraps the program only if it links; Use then sets
 * what holds for the whole call. Texture unit 0 holds the atlas pages, and large picture n lies on
 * unit n + 1: slots 0 and 1 come with the vertices, 2 and up follow the fields that are not per
 * vertex. ShaderSource.Fragment counts the same way, so both must change together.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A shader as the drawing device runs it.</summary>
sealed class ShaderProgram
{
    const int PagesUnit = 0;
    const int FirstLargeUnit = 1;

    readonly GL gl;
    readonly Shader shader;
    readonly uint handle;
    readonly int worldToView;
    /// <summary>
    /// Runs parallel to shader.Fields. Value locates a number or the area of a picture, and Page is
    /// -1 for numbers. Per-vertex fields keep an entry so that the indexes agree, though Use skips
    /// them.
    /// </summary>
    readonly (int Value, int Page)[] places;

    ShaderProgram(GL gl, Shader shader, uint handle)
    {
        (this.gl, this.shader, this.handle) = (gl, shader, handle);
        worldToView = gl.GetUniformLocation(handle, "world_to_view");
        places = [.. shader.Fields.Select(field => field.IsPicture
            ? (gl.GetUniformLocation(handle, "area" + field.Name), gl.GetUniformLocation(handle, "page" + field.Name))
            : (gl.GetUniformLocation(handle, field.Name), -1))];
        // Uniform1 writes to the program in use, so this has to come first.
        gl.UseProgram(handle);
        gl.Uniform1(gl.GetUniformLocation(handle, "art_pages"), PagesUnit);
        // The count includes per-vertex fields and numbers, so some of these samplers do not
        // exist; their location is -1, which OpenGL ignores.
        for (var i = 0; i < 2 + places.Length; i++) gl.Uniform1(gl.GetUniformLocation(handle, $"art_large{i}"), FirstLargeUnit + i);
    }

    /// <summary>Null, with the reason in the log, for a fragment that is no valid GLSL.</summary>
    public static ShaderProgram? Make(GL gl, Shader shader, int largeOnes)
    {
        var program = gl.CreateProgram();
        var parts = new[] { Compile(ShaderType.VertexShader, ShaderSource.Vertex), Compile(ShaderType.FragmentShader, ShaderSource.Fragment(shader, largeOnes)) };
        foreach (var part in parts) gl.AttachShader(program, part);
        gl.LinkProgram(program);
        foreach (var part in parts) gl.DeleteShader(part);
        // A part that failed to compile makes linking fail too, so the log gets the compiler's
        // message first and then the linker's.
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) != 0) return new(gl, shader, program);
        Log.Error($"Shader '{shader.Name}' cannot be used: {gl.GetProgramInfoLog(program)}");
        gl.DeleteProgram(program);
        return null;

        uint Compile(ShaderType type, string source)
        {
            var part = gl.CreateShader(type);
            gl.ShaderSource(part, source);
            gl.CompileShader(part);
            if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0)
                Log.Error($"Shader '{shader.Name}' does not compile: {gl.GetShaderInfoLog(part)}");
            return part;
        }
    }

    public unsafe void Use(DrawCall call, Matrix4x4 view, Atlas atlas)
    {
        gl.UseProgram(handle);
        // Not transposed: the matrix is stored by rows for row vectors, and OpenGL reads these as
        // the columns that world_to_view * vec4 needs.
        gl.UniformMatrix4(worldToView, 1, false, (float*)&view);
        Bind(call.Large, 0);
        Bind(call.SecondLarge, 1);
        var next = 0;
        for (var i = 0; i < places.Length; i++)
        {
            var field = shader.Fields[i];
            if (field.PerVertex != null) continue;
            // Counts only the fields that the whole call shares. After a per-vertex field, a float
            // takes entry 0 and a picture entry 1, thus slot 3.
            var (value, spot) = (call.Values[next], call.Pictures[next]);
            if (field.IsPicture) SetPicture(places[i], spot, 2 + next);
            else if (field.Default.Length == 1) gl.Uniform1(places[i].Value, value.X);
            else gl.Uniform4(places[i].Value, value);
            next++;
        }

        // Bind leaves its own unit active, so unit 0 has to be chosen again.
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2DArray, atlas.Texture);

        void SetPicture((int Area, int Page) place, Spot? spot, int unit)
        {
            var (area, page) = spot switch
            {
                null => (0ul, GpuVertex.NoPicture),
                { IsLarge: true } => (AtlasPlace.Whole, (byte)0),
                _ => atlas.Find(spot),
            };
            // Page 0 only has to pass the test for white in art(), which then reads the large
            // texture, provided that the program was made with this slot's bit in largeOnes.
            if (spot is { IsLarge: true }) Bind(spot, unit);
            // Four fractions of 16 bits each, x in the lowest; 65535 becomes 1.
            gl.Uniform4(place.Area, Part(area), Part(area >> 16), Part(area >> 32), Part(area >> 48));
            gl.Uniform1(place.Page, page / 255f);
        }

        void Bind(Spot? large, int unit)
        {
            if (large == null) return;
            gl.ActiveTexture(TextureUnit.Texture0 + FirstLargeUnit + unit);
            gl.BindTexture(TextureTarget.Texture2D, atlas.TextureOf(large));
        }

        static float Part(ulong bits) => (ushort)bits / 65535f;
    }

    public void Delete() => gl.DeleteProgram(handle);
}
