/*
 * Builds a shader from texts embedded in the assembly and hands it its uniforms. Load assembles
 * and compiles the source, and the constructor then searches that same source for the material
 * values to supply. When drawing, Use must come before SetValues, because uniforms go to whichever
 * program is enabled.
 */
namespace Pelmora.Desktop;

using System.Numerics;
using System.Text.RegularExpressions;
using Pelmora.Engine;
using Raylib_cs;
using Color = Pelmora.Engine.Color;
using Material = Pelmora.Engine.Material;

/// <summary>One way to turn corners into pixels. The values it reads by name are those of materials.</summary>
sealed partial class ShaderProgram
{
    readonly uint id;
    readonly int view;
    readonly int time;
    readonly int cover;
    readonly int cutoff;
    readonly (string Name, int Place, bool IsColor)[] values;
    /// <summary>
    /// Uniforms stay with their program, so Use sends the matrix only when this number differs. A
    /// changed matrix therefore needs a new version.
    /// </summary>
    int viewVersion = -1;

    ShaderProgram(uint id, string look)
    {
        this.id = id;
        view = PlaceOf("worldToClip");
        time = PlaceOf("time");
        cover = PlaceOf("cover");
        cutoff = PlaceOf("cutoff");
        // "uniform vec4 _Tint;" would give ("_Tint", its place, true). Names without a leading
        // underscore, such as time, are not matched and are set separately.
        values = [.. MaterialValue().Matches(look).Select(m => (m.Groups[2].Value, PlaceOf(m.Groups[2].Value), m.Groups[1].Value == "vec4"))];
    }

    /// <summary>Null when there is no shader of that name, or none that works here.</summary>
    public static ShaderProgram? Load(string name)
    {
        if (ReadText($"{name}.frag") is not { } look)
            return null;
        // One pass only: an include inside included text is not resolved, and an unknown one
        // becomes empty.
        look = Include().Replace(look, include => ReadText($"{include.Groups[1].Value}.glsl") ?? "");
        string pixels = $"{ReadText("common.frag")}\n{look}\nvoid main() {{ color = look(); color.a *= cover; }}\n";
        uint id = Raylib.LoadShaderFromMemory(ReadText("quad.vert")!, pixels).Id;
        // When compiling fails, raylib may hand back its default shader, so that id counts as
        // failure too.
        return id == 0 || id == Rlgl.GetShaderIdDefault() ? null : new ShaderProgram(id, look);
    }

    public void Use(in Matrix4x4 worldToClip, int version)
    {
        Rlgl.EnableShader(id);
        if (viewVersion == version)
            return;
        viewVersion = version;
        // System.Numerics keeps translation in the fourth row, raylib in the fourth column.
        Rlgl.SetUniformMatrix(view, Matrix4x4.Transpose(worldToClip));
    }

    public void SetValues(in DrawState state)
    {
        // The generated main multiplies alpha by cover, so an additive material ends with alpha 0.
        Set(cover, state.Material is { Additive: true } ? 0 : 1);
        if (time >= 0)
            Set(time, Clock.Now);
        if (cutoff >= 0)
            Set(cutoff, state.Cutoff);
        foreach ((string name, int place, bool isColor) in values)
        {
            Color value = Material.Value(state.Material, state.Overrides, name, default);
            // A float uniform takes its number from the red part alone.
            if (isColor)
                Set(place, new Vector4(value.R, value.G, value.B, value.A));
            else
                Set(place, value.R);
        }
    }

    static string? ReadText(string file)
    {
        using Stream? text = typeof(ShaderProgram).Assembly.GetManifestResourceStream($"Shaders.{file}");
        return text is null ? null : new StreamReader(text).ReadToEnd();
    }

    int PlaceOf(string uniform) => Raylib.GetShaderLocation(new Shader { Id = id }, uniform);

    static unsafe void Set(int place, float value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Float, 1);

    static unsafe void Set(int place, Vector4 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);

    [GeneratedRegex(@"^#include (\w+)", RegexOptions.Multiline)]
    private static partial Regex Include();

    [GeneratedRegex(@"^uniform (float|vec4) (_\w+);", RegexOptions.Multiline)]
    private static partial Regex MaterialValue();
}
