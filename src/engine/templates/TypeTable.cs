/*
 * Indexes one assembly's types by simple name and turns a metadata handle into a runtime type only
 * when a query asks for it. Of decides whether an assembly gets a table at all, and the queries
 * then search that table's lookup. They compare names without namespaces, so a hit may be another
 * class of the same name; TypeNames therefore checks the loaded types again by kind, full name or
 * attribute.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace ONYR.Engine;

/// <summary>
/// An assembly's types by name, read from its metadata: to ask the runtime for all of them would load thousands that nobody needs.
/// </summary>
internal sealed class TypeTable
{
    private static readonly Assembly engine = typeof(TypeTable).Assembly;
    private static readonly string engineName = engine.GetName().Name!;

    private readonly Module module;
    private readonly MetadataReader metadata;
    private readonly ILookup<string, TypeDefinitionHandle> types;

    private TypeTable(Assembly assembly, MetadataReader metadata)
    {
        (module, this.metadata) = (assembly.ManifestModule, metadata);
        // Types that share a name in different namespaces stand under one key, and a nested type
        // stands under its own name without the outer one. A name that is missing gives an empty
        // group, so Named needs no check.
        types = metadata.TypeDefinitions.Where(IsPlain).ToLookup(type => metadata.GetString(metadata.GetTypeDefinition(type).Name));
    }

    /// <summary>None for an assembly that doesn't know the engine.</summary>
    public static unsafe TypeTable? Of(Assembly assembly)
    {
        if (assembly.IsDynamic || !assembly.TryGetRawMetadata(out var blob, out var length)) return null;
        var metadata = new MetadataReader(blob, length);
        // The engine has no reference to itself, so it is compared directly.
        return assembly == engine || metadata.AssemblyReferences.Any(reference =>
            metadata.StringComparer.Equals(metadata.GetAssemblyReference(reference).Name, engineName)) ? new(assembly, metadata) : null;
    }

    public IEnumerable<Type> Named(string name) => types[name].Select(Load);

    /// <summary>
    /// Only the direct base is looked at: with C : B : A, asking for A finds B but not C.
    /// </summary>
    public IEnumerable<Type> DerivedFrom(string name) => types.SelectMany(same => same)
        .Where(type => IsCalled(metadata.GetTypeDefinition(type).BaseType, name)).Select(Load);

    public IEnumerable<Type> Marked(string attribute) => types.SelectMany(same => same)
        .Where(type => metadata.GetTypeDefinition(type).GetCustomAttributes()
            .Any(mark => IsCalled(Owner(metadata.GetCustomAttribute(mark).Constructor), attribute))).Select(Load);

    /// <summary>Neither generic nor made by the compiler.</summary>
    private bool IsPlain(TypeDefinitionHandle handle)
    {
        var type = metadata.GetTypeDefinition(handle);
        return type.GetGenericParameters().Count == 0 && !metadata.StringComparer.StartsWith(type.Name, "<");
    }

    /// <summary>
    /// An attribute class of this same assembly has its constructor as a method definition; one
    /// from another assembly is reached through a member reference, whose parent is the class.
    /// </summary>
    private EntityHandle Owner(EntityHandle constructor) => constructor.Kind == HandleKind.MethodDefinition
        ? metadata.GetMethodDefinition((MethodDefinitionHandle)constructor).GetDeclaringType()
        : metadata.GetMemberReference((MemberReferenceHandle)constructor).Parent;

    /// <summary>
    /// The handle is nil where a type has no base, as with interfaces. A generic base is neither a
    /// definition nor a reference, so it doesn't match.
    /// </summary>
    private bool IsCalled(EntityHandle type, string name) => !type.IsNil && type.Kind switch
    {
        HandleKind.TypeDefinition => metadata.StringComparer.Equals(metadata.GetTypeDefinition((TypeDefinitionHandle)type).Name, name),
        HandleKind.TypeReference => metadata.StringComparer.Equals(metadata.GetTypeReference((TypeReferenceHandle)type).Name, name),
        _ => false,
    };

    private Type Load(TypeDefinitionHandle type) => module.ResolveType(MetadataTokens.GetToken(type));
}
