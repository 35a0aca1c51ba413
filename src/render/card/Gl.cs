/*
 * Holds the driver's calls as raw function pointers, which the other classes of this namespace
 * call directly. They are null until Load has run, and Load needs a current OpenGL context, so it
 * must come before any buffer, shader or texture is made. Load goes through the fields by
 * reflection and asks GlLibrary for each. Nothing checks a signature against the driver: a wrong
 * type in a declaration shows only as a broken call.
 */
#pragma warning disable CS0649 // Load fills all fields by their names.

namespace Render.Card;

/// <summary>The calls of OpenGL 3.3 that the game needs. Each field is named like the call without its "gl".</summary>
internal static unsafe class Gl
{
    public static delegate* unmanaged<uint, void> ActiveTexture;
    public static delegate* unmanaged<uint, uint, void> AttachShader;
    public static delegate* unmanaged<uint, uint, void> BindBuffer;
    /// <summary>
    /// Binds to the numbered slot and to the general target as well, so it also changes what
    /// BindBuffer has set.
    /// </summary>
    public static delegate* unmanaged<uint, uint, uint, void> BindBufferBase;
    public static delegate* unmanaged<uint, uint, void> BindFramebuffer;
    public static delegate* unmanaged<uint, uint, void> BindRenderbuffer;
    public static delegate* unmanaged<uint, uint, void> BindTexture;
    public static delegate* unmanaged<uint, void> BindVertexArray;
    public static delegate* unmanaged<uint, uint, void> BlendFunc;
    /// <summary>
    /// Takes two boxes, source and then destination, each as two opposite corners rather than a
    /// corner and a size.
    /// </summary>
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> BlitFramebuffer;
    /// <summary>
    /// The size is in bytes, not in values; Buffer multiplies by the size of its type.
    /// </summary>
    public static delegate* unmanaged<uint, nint, void*, uint, void> BufferData;
    public static delegate* unmanaged<uint, void> Clear;
    public static delegate* unmanaged<float, float, float, float, void> ClearColor;
    public static delegate* unmanaged<uint, void> CompileShader;
    public static delegate* unmanaged<uint> CreateProgram;
    public static delegate* unmanaged<uint, uint> CreateShader;
    /// <summary>
    /// The calls that delete by count and pointer share this signature, so that Delete can take any
    /// of them. Programs and shaders are deleted by number alone and do not fit it.
    /// </summary>
    public static delegate* unmanaged<int, uint*, void> DeleteBuffers;
    public static delegate* unmanaged<int, uint*, void> DeleteFramebuffers;
    public static delegate* unmanaged<uint, void> DeleteProgram;
    public static delegate* unmanaged<int, uint*, void> DeleteRenderbuffers;
    public static delegate* unmanaged<uint, void> DeleteShader;
    public static delegate* unmanaged<int, uint*, void> DeleteTextures;
    public static delegate* unmanaged<int, uint*, void> DeleteVertexArrays;
    public static delegate* unmanaged<uint, void> Disable;
    public static delegate* unmanaged<uint, void> DisableVertexAttribArray;
    public static delegate* unmanaged<uint, int, int, void> DrawArrays;
    public static delegate* unmanaged<uint, void> DrawBuffer;
    /// <summary>
    /// While an element buffer is bound, the pointer is no address but an offset in bytes into that
    /// buffer.
    /// </summary>
    public static delegate* unmanaged<uint, int, uint, void*, void> DrawElements;
    public static delegate* unmanaged<uint, int, uint, void*, int, void> DrawElementsInstanced;
    public static delegate* unmanaged<uint, void> Enable;
    public static delegate* unmanaged<uint, void> EnableVertexAttribArray;
    public static delegate* unmanaged<uint, uint, uint, uint, void> FramebufferRenderbuffer;
    public static delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture2D;
    public static delegate* unmanaged<int, uint*, void> GenBuffers;
    public static delegate* unmanaged<int, uint*, void> GenFramebuffers;
    public static delegate* unmanaged<int, uint*, void> GenRenderbuffers;
    public static delegate* unmanaged<int, uint*, void> GenTextures;
    public static delegate* unmanaged<int, uint*, void> GenVertexArrays;
    public static delegate* unmanaged<uint, void> GenerateMipmap;
    /// <summary>
    /// Names are passed as bytes that end in a zero; the result is -1 if the program has no such
    /// active input.
    /// </summary>
    public static delegate* unmanaged<uint, byte*, int> GetAttribLocation;
    public static delegate* unmanaged<uint, int, int*, byte*, void> GetProgramInfoLog;
    public static delegate* unmanaged<uint, uint, int*, void> GetProgramiv;
    public static delegate* unmanaged<uint, int, int*, byte*, void> GetShaderInfoLog;
    public static delegate* unmanaged<uint, uint, int*, void> GetShaderiv;
    /// <summary>
    /// The text belongs to the driver and ends in a zero; it is to be read, as Driver does, and not
    /// freed.
    /// </summary>
    public static delegate* unmanaged<uint, byte*> GetString;
    /// <summary>
    /// OpenGL gives an unsigned number here; its mark for a missing block, 0xFFFFFFFF, reads as -1
    /// in an int.
    /// </summary>
    public static delegate* unmanaged<uint, byte*, int> GetUniformBlockIndex;
    public static delegate* unmanaged<uint, byte*, int> GetUniformLocation;
    public static delegate* unmanaged<uint, void> LinkProgram;
    public static delegate* unmanaged<uint, int, void> PixelStorei;
    public static delegate* unmanaged<float, float, void> PolygonOffset;
    public static delegate* unmanaged<uint, void> ReadBuffer;
    public static delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadPixels;
    public static delegate* unmanaged<uint, int, uint, int, int, void> RenderbufferStorageMultisample;
    /// <summary>
    /// Takes the lower left corner and then the size, with rows counted upwards.
    /// </summary>
    public static delegate* unmanaged<int, int, int, int, void> Scissor;
    public static delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexImage2D;
    public static delegate* unmanaged<uint, uint, int, void> TexParameteri;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage2D;
    /// <summary>
    /// Like Uniform4f, this sets a value of the program in use, so UseProgram must come first; a
    /// location of -1 is ignored.
    /// </summary>
    public static delegate* unmanaged<int, int, void> Uniform1i;
    public static delegate* unmanaged<int, float, float, float, float, void> Uniform4f;
    public static delegate* unmanaged<uint, uint, uint, void> UniformBlockBinding;
    public static delegate* unmanaged<uint, void> UseProgram;
    public static delegate* unmanaged<uint, float, float, float, float, void> VertexAttrib4f;
    public static delegate* unmanaged<uint, uint, void> VertexAttribDivisor;
    /// <summary>
    /// The byte tells whether whole numbers are scaled to shares, 255 becoming 1. The pointer is an
    /// offset into the array buffer bound at the time of the call.
    /// </summary>
    public static delegate* unmanaged<uint, int, uint, byte, int, void*, void> VertexAttribPointer;
    public static delegate* unmanaged<int, int, int, int, void> Viewport;

    /// <summary>Makes one thing of a kind, such as <c>Gl.Make(Gl.GenBuffers)</c>, and gives its number.</summary>
    public static uint Make(delegate* unmanaged<int, uint*, void> generate)
    {
        // The driver writes one number through the pointer; a local on the stack needs no pinning.
        uint made;
        generate(1, &made);
        return made;
    }

    /// <summary>Deletes what <see cref="Make"/> has made.</summary>
    public static void Delete(delegate* unmanaged<int, uint*, void> delete, uint gone) => delete(1, &gone);

    /// <summary>Finds all calls; a window must be open.</summary>
    public static void Load()
    {
        // Only public fields are listed, and each is taken for a call, so a public field of
        // another kind would make this fail.
        foreach (var call in typeof(Gl).GetFields())
        {
            // The name of the field is looked up: BindBuffer becomes glBindBuffer, so renaming a
            // field breaks it. Find throws if a call is lacking, which leaves the fields not yet
            // reached null.
            call.SetValue(null, GlLibrary.Find("gl" + call.Name));
        }
    }
}
