/*
 * Builds a graph of calls from the machine-independent code of assemblies and their debug files.
 * Read goes through each method, names it, notes its file and whether it is reached without a
 * call, then takes the tokens out of its body and names what they point to. Caller and called must
 * get the same text for the same member, whether it is seen from inside its assembly or from
 * another, since text is all that links them. Results of several calls of Read add up.
 */
using System.Collections.Immutable;
using System.IO;
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace ONYR.Tests;

/// <summary>Reads from compiled programs which methods and properties call which, and in which file each of them stands.</summary>
internal sealed partial class CallGraph
{
    /// <summary>
    /// Tells how many bytes follow each instruction. Codes of two bytes have negative keys, as they
    /// don't fit a positive short.
    /// </summary>
    private static readonly Dictionary<short, OperandType> operands = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value, code => code.OperandType);

    /// <summary>
    /// Properties as "Namespace.Type.Member", methods with "(Type, Type)" behind it, and the file of each that has code. What the compiler
    /// makes of lambdas and iterators is called like the member that it is written in, with "(*)" instead of the types.
    /// </summary>
    public Dictionary<string, string> Files { get; } = [];

    /// <summary>Who calls whom.</summary>
    public HashSet<(string Caller, string Called)> Calls { get; } = [];

    /// <summary>Members that the game reaches by another way than a call: overrides, interfaces, content, operators.</summary>
    public HashSet<string> Reached { get; } = [];

    public void Read(string assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly));
        var code = file.GetMetadataReader();
        // The debug file must lie beside the assembly and be a portable one.
        using var debug = File.OpenRead(Path.ChangeExtension(assembly, ".pdb"));
        using var provider = MetadataReaderProvider.FromPortablePdbStream(debug);
        var lines = provider.GetMetadataReader();
        foreach (var handle in code.MethodDefinitions)
        {
            var method = code.GetMethodDefinition(handle);
            var name = NameOf(code, method);
            if (IsReached(code, method)) Reached.Add(name);
            // Abstract and external methods have no body. They are skipped only now, so that they
            // can still count as reached.
            if (method.RelativeVirtualAddress == 0) continue;
            // Methods without a single source document get no file, but their calls are collected
            // all the same.
            if (lines.GetMethodDebugInformation(handle) is { Document.IsNil: false } information)
                Remember(name, lines.GetString(lines.GetDocument(information.Document).Name));
            foreach (var called in Tokens(file.GetMethodBody(method.RelativeVirtualAddress).GetILContent()))
                if (CalledName(code, MetadataTokens.EntityHandle(called)) is { } other) Calls.Add((name, other));
        }
    }

    /// <summary>Overloads share what the compiler makes of their lambdas. It lives when one of them does.</summary>
    private void Remember(string name, string file)
    {
        // The first file stays, unless its name ends in "Kept.cs": then a later one takes its
        // place. So the order in which overloads are read doesn't matter between such a file and
        // another.
        if (!Files.TryGetValue(name, out var known) || known.EndsWith("Kept.cs")) Files[name] = file;
    }

    /// <summary>What the compiler makes of a lambda or an iterator doesn't count: it is there even if nobody calls its member.</summary>
    private static bool IsReached(MetadataReader code, MethodDefinition method)
    {
        if (code.GetString(method.Name)[0] == '<' || code.GetString(code.GetTypeDefinition(method.GetDeclaringType()).Name)[0] == '<')
            return false;
        // The second flag covers constructors, which the runtime knows by name. Accessors also
        // count when the attribute stands on their property, and those of automatic properties
        // carry CompilerGeneratedAttribute themselves.
        return (method.Attributes & (MethodAttributes.Virtual | MethodAttributes.RTSpecialName)) != 0
            || code.GetString(method.Name).StartsWith("op_")
            || method.GetCustomAttributes().Concat(AttributesOfProperty(code, method))
                .Any(one => AttributeName(code, one) is "CallableAttribute" or "AuthoredAttribute" or "CompilerGeneratedAttribute");
    }

    /// <summary>
    /// Gives nothing for an ordinary method, as C# allows no property of the same name beside it.
    /// </summary>
    private static IEnumerable<CustomAttributeHandle> AttributesOfProperty(MetadataReader code, MethodDefinition accessor) =>
        from handle in code.GetTypeDefinition(accessor.GetDeclaringType()).GetProperties()
        let property = code.GetPropertyDefinition(handle)
        where code.StringComparer.Equals(property.Name, Plain(code.GetString(accessor.Name)))
        from attribute in property.GetCustomAttributes()
        select attribute;

    /// <summary>All that count here come from other assemblies.</summary>
    private static string AttributeName(MetadataReader code, CustomAttributeHandle handle) =>
        code.GetCustomAttribute(handle).Constructor is { Kind: HandleKind.MemberReference } reference
        && code.GetMemberReference((MemberReferenceHandle)reference).Parent is { Kind: HandleKind.TypeReference } type
            ? code.GetString(code.GetTypeReference((TypeReferenceHandle)type).Name) : "";

    /// <summary>
    /// Splits at the first underscore only: "get_Max_Speed" becomes "Max_Speed", while "reset_all"
    /// stays whole.
    /// </summary>
    private static string Plain(string accessor) =>
        accessor.Split('_', 2) is ["get" or "set" or "add" or "remove", var name] ? name : accessor;

    /// <summary>Lambdas, local functions and the steps of iterators belong to the member that they are written in.</summary>
    private static string NameOf(MetadataReader code, MethodDefinition method)
    {
        var name = code.GetString(method.Name);
        var type = code.GetTypeDefinition(method.GetDeclaringType());
        // Climbs out of the types that the compiler made. For an iterator, MoveNext in
        // "<Steps>d__3" takes the name Steps and the type around it. For a lambda, "<>c" holds no
        // name, so the method's own "<Run>b__0_0" gives Run below.
        while (!type.GetDeclaringType().IsNil && code.GetString(type.Name) is ['<', ..] made)
        {
            if (Maker().Match(made) is { Success: true } maker) name = maker.Value;
            type = code.GetTypeDefinition(type.GetDeclaringType());
        }
        if (Maker().Match(name) is { Success: true } writer) name = writer.Value;
        // A lambda in a property's getter yields "get_Name" here, which Named shortens to the
        // property, so only those from methods get "(*)". The signature of a lambda would say
        // nothing of its member's.
        var isMade = name != code.GetString(method.Name);
        return $"{TypeName(code, type)}.{(isMade && Plain(name) == name ? name + "(*)" : Named(code, name, method.Signature))}";
    }

    /// <summary>
    /// Overloads differ by their parameter types. The return type is left out, and "&lt;&gt;"
    /// stands for any number of type parameters.
    /// </summary>
    private static string Named(MetadataReader code, string name, BlobHandle signature)
    {
        if (Plain(name) != name) return Plain(name);
        var blob = code.GetBlobReader(signature);
        var method = new SignatureDecoder<string, object?>(new TypeWords(), code, null).DecodeMethodSignature(ref blob);
        return $"{name}{(method.GenericParameterCount > 0 ? "<>" : "")}({string.Join(", ", method.ParameterTypes)})";
    }

    /// <summary>
    /// Takes the word after the leading brackets, however many there are: both "&lt;Run&gt;b__0"
    /// and "&lt;&lt;Run&gt;b__0&gt;d" give Run.
    /// </summary>
    [GeneratedRegex(@"(?<=^<+)[\w.]+(?=>)")]
    private static partial Regex Maker();

    /// <summary>
    /// Only the outermost type carries a namespace in the metadata, so nested ones are named
    /// through it, as in "Space.Outer.Inner".
    /// </summary>
    private static string TypeName(MetadataReader code, TypeDefinition type) => type.GetDeclaringType() is { IsNil: false } outer
        ? $"{TypeName(code, code.GetTypeDefinition(outer))}.{code.GetString(type.Name)}"
        : $"{code.GetString(type.Namespace)}.{code.GetString(type.Name)}";

    private static string? CalledName(MetadataReader code, EntityHandle called)
    {
        switch (called.Kind)
        {
            case HandleKind.MethodDefinition: return NameOf(code, code.GetMethodDefinition((MethodDefinitionHandle)called));
            // A call of a generic method with its type arguments; the method behind it is what
            // counts.
            case HandleKind.MethodSpecification:
                return CalledName(code, code.GetMethodSpecification((MethodSpecificationHandle)called).Method);
            // Members of other assemblies and of generic types with arguments come this way.
            // Fields do too, hence the check of the kind.
            case HandleKind.MemberReference:
                var member = code.GetMemberReference((MemberReferenceHandle)called);
                return member.GetKind() == MemberReferenceKind.Method && OwnerName(code, member.Parent) is { } owner
                    ? $"{owner}.{Named(code, code.GetString(member.Name), member.Signature)}" : null;
            default: return null;
        }
    }

    private static string? OwnerName(MetadataReader code, EntityHandle owner)
    {
        switch (owner.Kind)
        {
            case HandleKind.TypeDefinition: return TypeName(code, code.GetTypeDefinition((TypeDefinitionHandle)owner));
            case HandleKind.TypeReference:
                var type = code.GetTypeReference((TypeReferenceHandle)owner);
                // A nested type names its outer type as its scope. Following that gives the same
                // text as TypeName does on the declaring side.
                return type.ResolutionScope.Kind == HandleKind.TypeReference
                    ? $"{OwnerName(code, type.ResolutionScope)}.{code.GetString(type.Name)}"
                    : $"{code.GetString(type.Namespace)}.{code.GetString(type.Name)}";
            case HandleKind.TypeSpecification:
                // A generic type's signature: GENERICINST, CLASS or VALUETYPE, then the type.
                var signature = code.GetBlobReader(code.GetTypeSpecification((TypeSpecificationHandle)owner).Signature);
                // Other shapes, such as arrays, have no member in the graph. Type arguments are
                // not read, so a call on any version of a generic type leads to the one
                // declaration.
                if (signature.ReadByte() != (byte)SignatureTypeCode.GenericTypeInstance) return null;
                signature.ReadByte();
                return OwnerName(code, signature.ReadTypeHandle());
            default: return null;
        }
    }

    /// <summary>
    /// Walks the instructions one by one, because a token can only be told from other bytes by
    /// knowing where each instruction begins. A wrong operand size would throw off all that
    /// follows.
    /// </summary>
    private static IEnumerable<int> Tokens(ImmutableArray<byte> body)
    {
        for (var at = 0; at < body.Length;)
        {
            short value = body[at++];
            // 0xFE announces a second byte: FE 01 becomes 0xFE01, which as a short is -511, the
            // key in the table.
            if (value == 0xFE) value = (short)(0xFE00 | body[at++]);
            int Number() => body[at] | body[at + 1] << 8 | body[at + 2] << 16 | body[at + 3] << 24;
            switch (operands[value])
            {
                // This includes creating objects and taking a method for a delegate, so both count
                // as calls. Tokens of types and fields come along too, and CalledName turns them
                // down.
                case OperandType.InlineMethod or OperandType.InlineTok: yield return Number(); at += 4; break;
                case OperandType.InlineNone: break;
                case OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar: at++; break;
                case OperandType.InlineVar: at += 2; break;
                case OperandType.InlineI8 or OperandType.InlineR: at += 8; break;
                // A count, then that many targets of four bytes: three targets take 4 + 4 * 3 = 16
                // bytes.
                case OperandType.InlineSwitch: at += 4 + 4 * Number(); break;
                default: at += 4; break;
            }
        }
    }
}
