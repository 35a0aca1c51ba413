using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;

namespace Render.Card;

/// <summary>A program for the graphics card, made of two files of the folder "shaders".</summary>
internal sealed unsafe partial class Shader : IDisposable
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "shaders");

    private readonly uint program;
    private readonly Dictionary<string, int> places = [];

    /// <param name="corners">The file that places corners, without ".vert".</param>
    /// <param name="pixels">The file that colours pixels, without ".frag".</param>
    /// <param name="traits">What it has of <see cref="Trait"/>, and other names for which its files look; a value may follow.</param>
    public Shader(string corners, string pixels, params ReadOnlySpan<string> traits)
    {
        program = Gl.CreateProgram();
        Attach(GlName.VertexShader, $"{corners}.vert", traits);
        Attach(GlName.FragmentShader, $"{pixels}.frag", traits);
        Gl.LinkProgram(program);
        int done;
        Gl.GetProgramiv(program, GlName.LinkStatus, &done);

        if (done == 0)
        {
            var complaint = Complaint(Gl.GetProgramInfoLog, program);
            throw new InvalidOperationException($"{corners} and {pixels} do not fit: {complaint}");
        }
    }

    public static Shader? InUse { get; private set; }

    public static bool Exists(string file) => File.Exists(Path.Combine(Folder, file));

    public void Use()
    {
        if (InUse != this)
        {
            Gl.UseProgram(program);
            InUse = this;
        }
    }

    /// <summary>Lets a texture be read under a name; the slot stays the same for all calls.</summary>
    public void SetTexture(string name, int slot)
    {
        Use();
        Gl.Uniform1i(PlaceOf(name), slot);
    }

    public void Set(string name, Vector4 value)
    {
        Use();
        Gl.Uniform4f(PlaceOf(name), value.X, value.Y, value.Z, value.W);
    }

    /// <summary>The number of a feature of corners or copies, or -1 if the shader reads none of that name.</summary>
    public int NumberOf(string feature) => Find(Gl.GetAttribLocation, feature);

    public void SetBlock(string name, uint slot)
    {
        if (Find(Gl.GetUniformBlockIndex, name) is >= 0 and var place)
        {
            Gl.UniformBlockBinding(program, (uint)place, slot);
        }
    }

    public void Dispose()
    {
        Gl.DeleteProgram(program);
        InUse = InUse == this ? null : InUse;
    }

    [GeneratedRegex("^#include \"(.+)\"$", RegexOptions.Multiline)]
    private static partial Regex Include { get; }

    private static string Read(string file) =>
        Include.Replace(File.ReadAllText(Path.Combine(Folder, file)), match => Read(match.Groups[1].Value));

    private static string Complaint(delegate* unmanaged<uint, int, int*, byte*, void> ask, uint thing)
    {
        var text = stackalloc byte[4000];
        int length;
        ask(thing, 4000, &length, text);
        return Encoding.UTF8.GetString(text, length);
    }

    private void Attach(uint kind, string file, ReadOnlySpan<string> traits)
    {
        var text = new StringBuilder("#version 330 core\n");

        foreach (var trait in traits)
        {
            text.Append($"#define {trait}\n");
        }

        var shader = Gl.CreateShader(kind);

        fixed (byte* bytes = Encoding.UTF8.GetBytes(text.Append(Read(file)).Append('\0').ToString()))
        {
            var start = bytes;
            Gl.ShaderSource(shader, 1, &start, null);
        }

        Gl.CompileShader(shader);
        int done;
        Gl.GetShaderiv(shader, GlName.CompileStatus, &done);

        if (done == 0)
        {
            throw new InvalidOperationException($"{file} does not compile: {Complaint(Gl.GetShaderInfoLog, shader)}");
        }

        Gl.AttachShader(program, shader);
        Gl.DeleteShader(shader);
    }

    private int PlaceOf(string name)
    {
        if (!places.TryGetValue(name, out var place))
        {
            places[name] = place = Find(Gl.GetUniformLocation, name);
        }

        return place;
    }

    /// <summary>The driver's number for something of the program, or -1 if there is nothing of that name.</summary>
    private int Find(delegate* unmanaged<uint, byte*, int> ask, string name)
    {
        fixed (byte* bytes = Encoding.ASCII.GetBytes(name + '\0'))
        {
            return ask(program, bytes);
        }
    }
}
