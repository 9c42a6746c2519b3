/*
 * Turns a tree of nodes into bytes and back. Write walks the tree into a separate body while it
 * gathers the words, because the word table stands first in the result but is complete only after
 * the walk. Read loads that table and then rebuilds the nodes by recursion. Both walks must keep
 * the same order: kind, file if it changed, line, word or count, then the content.
 */
using System.IO;
using System.Text;

namespace ONYR.Engine;

/// <summary>
/// The same trees that people write as text, in a form that is read at once: every word stands in it once, and nothing is parsed.
/// Files and lines go along, so that a problem still tells its place.
/// </summary>
public static class NodeBinary
{
    /// <summary>
    /// These share a byte with the file flag 4, so they must fit into its two low bits, 0 to 3.
    /// </summary>
    private const int Nothing = 0, Text = 1, Items = 2, Entries = 3;

    /// <summary>
    /// A node may hold only one of text, items and entries, since one kind and one number stand for
    /// it.
    /// </summary>
    public static byte[] Write(Node node)
    {
        var words = new List<string>();
        var places = new Dictionary<string, int>();
        var body = new MemoryStream();
        using (var writer = new BinaryWriter(body)) Put(node, writer, "");
        var result = new MemoryStream();
        using (var writer = new BinaryWriter(result))
        {
            writer.Write7BitEncodedInt(words.Count);
            foreach (var word in words) writer.Write(word);
            writer.Write(body.ToArray());
        }
        return result.ToArray();

        int Word(string word)
        {
            // A word keeps the index of its first use: if "Label" comes first it is 0 everywhere.
            if (places.TryGetValue(word, out var place)) return place;
            words.Add(word);
            return places[word] = words.Count - 1;
        }

        void Put(Node node, BinaryWriter writer, string file)
        {
            // The kind, and whether the file differs from the parent's.
            var kind = node.Text is not null ? Text : node.Items is not null ? Items : node.Entries is not null ? Entries : Nothing;
            // A text in another file than its parent's gives 1 | 4 = 5, in the same file 1. The
            // root is compared with "", so its file is written unless it is empty.
            writer.Write((byte)(kind | (node.File == file ? 0 : 4)));
            if (node.File != file) writer.Write7BitEncodedInt(Word(node.File));
            writer.Write7BitEncodedInt(node.Line);
            if (kind == Text) writer.Write7BitEncodedInt(Word(node.Text!));
            else if (kind != Nothing) writer.Write7BitEncodedInt(node.Items?.Count ?? node.Entries!.Count);
            foreach (var item in node.Items ?? []) Put(item, writer, node.File);
            foreach (var (name, value) in node.Entries ?? [])
            {
                writer.Write7BitEncodedInt(Word(name));
                Put(value, writer, node.File);
            }
        }
    }

    public static Node Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes), Encoding.UTF8);
        var words = new string[reader.Read7BitEncodedInt()];
        for (var i = 0; i < words.Length; i++) words[i] = reader.ReadString();
        return Next("");

        Node Next(string file)
        {
            var kind = reader.ReadByte();
            // Overwriting the parameter hands the new file down to the children, just as Put
            // compares them with their parent's.
            if ((kind & 4) != 0) file = words[reader.Read7BitEncodedInt()];
            var line = reader.Read7BitEncodedInt();
            if ((kind & 3) == Nothing) return new Node(file, line);
            // An index into the words for a text, otherwise the number of items or entries that
            // follow.
            var value = reader.Read7BitEncodedInt();
            if ((kind & 3) == Text) return new Node(file, line) { Text = words[value] };
            if ((kind & 3) == Items)
            {
                var items = new List<Node>(value);
                for (var i = 0; i < value; i++) items.Add(Next(file));
                return new Node(file, line) { Items = items };
            }
            var entries = new List<KeyValuePair<string, Node>>(value);
            for (var i = 0; i < value; i++)
            {
                var name = words[reader.Read7BitEncodedInt()];
                entries.Add(new(name, Next(file)));
            }
            return new Node(file, line) { Entries = entries };
        }
    }
}
