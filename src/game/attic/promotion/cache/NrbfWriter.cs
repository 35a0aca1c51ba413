/*
 * Builds the record in memory: Write puts down the header, the library and the root object, then
 * the objects that are referred to, then the end mark. Whole numbers and texts stand inside their
 * object, while a map leaves only a reference there and its body waits in the queue. The root has
 * id 1, the library 2, and lastId hands out the rest from 3 on. The order of the writes is the
 * format itself, so a byte moved or left out spoils what follows.
 */
using System.Collections;
using System.Text;

namespace Shaftwell.Attic;

/// <summary>
/// Writes one object of whole numbers, texts and maps of them as .NET's old binary serialiser did (MS-NRBF), so that games
/// which still use that can read it.
/// </summary>
internal sealed class NrbfWriter
{
    /// <summary>
    /// Type names in the record carry the assembly name of the old framework. It is spelled out
    /// because the running system would give another one.
    /// </summary>
    private const string System = "mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089";
    private const string Generic = "System.Collections.Generic.";
    private const int LibraryId = 2;

    private readonly MemoryStream bytes = new();
    private readonly BinaryWriter output;

    /// <summary>Objects that others hold follow after them.</summary>
    private readonly Queue<(int Id, Action<int> Write)> later = new();
    private int lastId = LibraryId;

    private NrbfWriter() => output = new BinaryWriter(bytes, Encoding.UTF8);

    private enum Mark : byte
    {
        Header = 0,
        ClassWithId = 1,
        SystemClass = 4,
        Class = 5,
        Text = 6,
        Array = 7,
        Reference = 9,
        End = 11,
        Library = 12,
    }

    public static byte[] Write(string library, string className, params (string Name, object Value)[] members)
    {
        var writer = new NrbfWriter();
        writer.Put(Mark.Header, 1, -1, 1, 0);
        writer.Put(Mark.Library, LibraryId);
        writer.output.Write(library);
        writer.WriteObject(1, className, LibraryId, members);

        // Objects written here can add more to the queue: a map adds its comparer and, unless it
        // is empty, its pairs. So the loop asks again after each one.
        while (writer.later.TryDequeue(out var next))
        {
            next.Write(next.Id);
        }

        writer.Put(Mark.End);
        writer.output.Flush();
        return writer.bytes.ToArray();
    }

    private static string NameOf(Type type) => $"[{type.FullName}, {System}]";

    private void Put(Mark mark, params ReadOnlySpan<int> numbers)
    {
        output.Write((byte)mark);

        foreach (var number in numbers)
        {
            output.Write(number);
        }
    }

    /// <param name="id">How others refer to it.</param>
    /// <param name="name">Its class.</param>
    /// <param name="library">Where the class is from; none for those of the system.</param>
    /// <param name="members">Whole numbers, texts, maps and <see cref="Held"/> objects.</param>
    private void WriteObject(int id, string name, int? library, params (string Name, object Value)[] members)
    {
        // Maps are wrapped first, because their class names are needed among the member types,
        // before any value is written.
        var values = Array.ConvertAll(members, member => member.Value is IDictionary map ? Hold(map) : member.Value);
        Put(library == null ? Mark.SystemClass : Mark.Class, id);
        output.Write(name);
        output.Write(members.Length);
        Array.ForEach(members, member => output.Write(member.Name));
        // First comes one byte for each member's kind, then, in the loop below, the details: a
        // number gets its primitive type, an object its class name, a text nothing.
        Array.ForEach(values, value => output.Write((byte)(value switch { int => 0, string => 1, _ => 3 })));

        foreach (var value in values)
        {
            if (value is int)
            {
                output.Write((byte)8);
            }
            else if (value is Held held)
            {
                output.Write(held.ClassName);
            }
        }

        if (library is { } from)
        {
            output.Write(from);
        }

        Array.ForEach(values, WriteValue);
    }

    private void WriteValue(object value)
    {
        switch (value)
        {
            case int number:
                output.Write(number);
                break;
            case string text:
                Put(Mark.Text, ++lastId);
                output.Write(text);
                break;
            case Held held:
                Put(Mark.Reference, ++lastId);
                // The id is given out now, and the body is written under it later. If the root
                // holds a map, a text and a map, they get 3, 4 and 5; the first map's comparer
                // then gets 6.
                later.Enqueue((lastId, held.Write));
                break;
        }
    }

    /// <summary>A map is an object that holds a comparer and, unless it is empty, an array of pairs.</summary>
    private Held Hold(IDictionary map)
    {
        var types = map.GetType().GetGenericArguments();
        var (key, both) = (NameOf(types[0]), $"[{NameOf(types[0])},{NameOf(types[1])}]");
        var name = $"{Generic}Dictionary`2{both}";
        var pair = $"{Generic}KeyValuePair`2{both}";
        var comparer = $"{Generic}GenericEqualityComparer`1[{key}]";
        (string, object)[] members =
        [
            ("Version", 0),
            ("Comparer", new Held(comparer, id => WriteObject(id, comparer, null))),
            ("HashSize", map.Count),
        ];
        // An empty map has HashSize 0 and no KeyValuePairs, and CPSaveSystem.ReadMap takes the
        // missing member to mean empty.
        return new Held(name, id => WriteObject(id, name, null, map.Count == 0
            ? members
            : [.. members, ("KeyValuePairs", new Held(pair + "[]", array => WritePairs(array, pair, map)))]));
    }

    private void WritePairs(int id, string pair, IDictionary map)
    {
        const int OneRow = 1;
        const byte SystemClass = 3;
        output.Write((byte)Mark.Array);
        output.Write(id);
        output.Write((byte)0);
        output.Write(OneRow);
        output.Write(map.Count);
        output.Write(SystemClass);
        output.Write(pair);
        var first = 0;

        foreach (DictionaryEntry entry in map)
        {
            if (first == 0)
            {
                // Only the first pair spells out its class and members; the others point to its
                // id. Until then 0 means none yet, which no id can be. With texts as keys and
                // numbers as values, two pairs get the ids n and n + 2, as each key takes one too.
                first = ++lastId;
                WriteObject(first, pair, null, ("key", entry.Key), ("value", entry.Value!));
            }
            else
            {
                Put(Mark.ClassWithId, ++lastId, first);
                // Names and types are not repeated here, so the values must keep the order and
                // kinds that the first pair declared.
                WriteValue(entry.Key);
                WriteValue(entry.Value!);
            }
        }
    }

    /// <summary>An object that is written later.</summary>
    private sealed record Held(string ClassName, Action<int> Write);
}
