/*
 * Builds the two GLSL texts that ShaderProgram.Make compiles. The vertex text is fixed and hands
 * the vertex data on; Fragment joins declarations for the shader's fields, a function art() that
 * samples a picture, the shader's own text and a main that fills the globals before it calls
 * shade(). The shader's text must therefore define shade(), and can read a field by its name
 * whether it comes as a uniform or with the vertices.
 */
using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Writes the GLSL around a shader's own fragment.</summary>
static class ShaderSource
{
    /// <summary>
    /// The outs have to match the ins of Start in name and type. Areas, pages and values are flat
    /// because a blend of them between corners would point to a wrong place or page.
    /// </summary>
    public const string Vertex = """
        #version 330 core
        layout(location = 0) in vec3 in_position;
        layout(location = 1) in vec4 in_uv;
        layout(location = 2) in vec4 in_color;
        layout(location = 3) in vec4 in_picture;
        layout(location = 4) in vec4 in_picture2;
        layout(location = 5) in vec4 in_kinds;
        layout(location = 6) in vec4 in_values;
        layout(location = 7) in vec4 in_values2;
        uniform mat4 world_to_view;
        out vec2 uv;
        out vec2 uv2;
        out vec4 tint;
        out vec3 world;
        flat out vec4 art_picture;
        flat out vec4 art_picture2;
        flat out vec4 art_kinds;
        flat out vec4 art_values;
        flat out vec4 art_values2;
        void main()
        {
            uv = in_uv.xy;
            uv2 = in_uv.zw;
            tint = in_color;
            world = in_position;
            art_picture = in_picture;
            art_picture2 = in_picture2;
            art_kinds = in_kinds;
            art_values = in_values;
            art_values2 = in_values2;
            gl_Position = world_to_view * vec4(in_position, 1.0);
            // Nothing is cut in the depth.
            gl_Position.z = 0.0;
        }
        """;

    const string Start = """
        #version 330 core
        in vec2 uv;
        in vec2 uv2;
        in vec4 tint;
        in vec3 world;
        flat in vec4 art_picture;
        flat in vec4 art_picture2;
        flat in vec4 art_kinds;
        flat in vec4 art_values;
        flat in vec4 art_values2;
        uniform sampler2DArray art_pages;
        out vec4 art_result;
        struct Art { vec4 area; float page; int large; };
        """;

    /// <param name="largeOnes">The pictures with a texture of their own, see <see cref="DrawCall.LargeOnes"/>.</param>
    public static string Fragment(Shader shader, int largeOnes)
    {
        // Declarations go to text, assignments for main to start, and the branches for large
        // pictures to art.
        var (text, start, art) = (new StringBuilder(Start).AppendLine(), new StringBuilder(), new StringBuilder());
        AddPicture("picture", "art_picture", "art_kinds.x", 0);
        // Slots 0 and 1 stay reserved for the pictures of the vertices, even without a second one.
        var unit = 2;
        foreach (var field in shader.Fields)
        {
            var type = field.Default.Length == 1 ? "float" : "vec4";
            if (field is { IsPicture: true, PerVertex: not null })
            {
                // A vertex has room for one picture beside its main one; ShaderField.Of refuses
                // more.
                AddPicture(field.Name, "art_picture2", "art_kinds.y", 1);
            }
            else if (field.IsPicture)
            {
                text.AppendLine($"uniform vec4 area{field.Name};").AppendLine($"uniform float page{field.Name};");
                AddPicture(field.Name, "area" + field.Name, "page" + field.Name, unit++);
            }
            else if (field.PerVertex is { } place)
            {
                // A plain global instead of a uniform, which main fills before shade() runs.
                text.AppendLine($"{type} {field.Name};");
                start.AppendLine($"    {field.Name} = {type}({Floats(place, field.Default.Length)});");
            }
            else
            {
                text.AppendLine($"uniform {type} {field.Name};");
                // Numbers use up a slot too, because ShaderProgram.Use counts them in the same
                // way: after one shared float, a picture gets slot 3 in both.
                unit++;
            }
        }

        // In art(), a page byte of 255 gives plain white. The point (0, 0) lies at area.xy and (1,
        // 1) at area.zw, with y the larger height, hence the clamp from xw to zy. The #line makes
        // the driver count errors from the top of the shader's own text. Scaling alpha alone by
        // art_kinds.z means that, blended with One and OneMinusSrcAlpha, 0 adds the colour and
        // covers nothing.
        return $$"""
            {{text}}
            // The outer half pixel is left out: beyond it lies another picture.
            vec4 art(Art a, vec2 at)
            {
                const float edge = 0.5 / {{Atlas.PageSize}}.0;
                float page = a.page * 255.0;
                if (page > 254.5) return vec4(1.0);
                vec2 spot = mix(a.area.xy, a.area.zw, at);
            {{art}}    return textureLod(art_pages, vec3(clamp(spot, a.area.xw + edge, a.area.zy - edge), page), 0.0);
            }
            #line 1
            {{shader.Fragment}}
            void main()
            {
            {{start}}    art_result = shade();
                art_result.a *= art_kinds.z;
            }
            """;

        // Constants let the driver leave out all textures but the one that is meant.
        void AddPicture(string name, string area, string page, int unit)
        {
            // One bit for each slot: with largeOnes 5, slots 0 and 2 get textures of their own,
            // and the others get -1, which matches no branch.
            var large = (largeOnes & 1 << unit) == 0 ? -1 : unit;
            text.AppendLine($"Art {name};");
            // The invariant culture keeps the sign of -1 a plain minus, as GLSL needs.
            start.AppendLine(CultureInfo.InvariantCulture, $"    {name} = Art({area}, {page}, {large});");
            if (large < 0) return;
            text.AppendLine($"uniform sampler2D art_large{large};");
            art.AppendLine($"    if (a.large == {large}) return textureLod(art_large{large}, spot, 0.0);");
        }
    }

    /// <summary>
    /// Runs on from the first vector into the second: first 3 and count 4 give art_values.w, then
    /// art_values2.x, y and z. From index 8 the letters would repeat, which the limit in
    /// ShaderField.Of prevents.
    /// </summary>
    static string Floats(int first, int count) => string.Join(", ",
        Enumerable.Range(first, count).Select(i => $"art_values{(i < 4 ? "" : "2")}.{"xyzw"[i % 4]}"));
}
