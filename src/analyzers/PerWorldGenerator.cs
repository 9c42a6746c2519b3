/*
 * Writes the other half of partial properties, so that their values live in an object that belongs
 * to the running world. Initialize finds the marked properties and Generate groups them by
 * namespace and type. For each type it emits one source with a nested WorldState class, which
 * holds the values, and accessors that reach it through World.State. Name, Space and Initial read
 * what they need from the syntax alone.
 */
using System.Collections.Immutable;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Text;

namespace ONYR.Analyzers;

/// <summary>
/// Keeps static properties marked [PerWorld] in the running world's state. Works on the text of the declarations alone,
/// so that they may name types which other generators make.
/// </summary>
[Generator(LanguageNames.CSharp)]
public sealed class PerWorldGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var marked = context.SyntaxProvider.ForAttributeWithMetadataName("ONYR.Engine.PerWorldAttribute",
            (node, _) => node is PropertyDeclarationSyntax { Parent: TypeDeclarationSyntax },
            (found, _) => (PropertyDeclarationSyntax)found.TargetNode);
        // Collected into one array because the parts of a type may mark properties in several
        // files, and these must share one WorldState.
        context.RegisterSourceOutput(marked.Collect(), Generate);
    }

    private static void Generate(SourceProductionContext context, ImmutableArray<PropertyDeclarationSyntax> properties)
    {
        foreach (var group in properties.GroupBy(property => (Space: Space(property), Type: Name(property))))
        {
            // The modifiers of type and property are copied as written, so both must be partial
            // for the second declaration to compile.
            var type = (TypeDeclarationSyntax)group.First().Parent!;
            // Property types are copied as text and resolve only with the usings of the files they
            // came from. Distinct drops the lines that several files share.
            var usings = group.SelectMany(property => ((CompilationUnitSyntax)property.SyntaxTree.GetRoot()).Usings)
                .Select(line => line.ToString()).Distinct();
            var code = new StringBuilder("#nullable enable\n#pragma warning disable\n");
            code.Append(string.Join("\n", usings))
                .Append($"\nnamespace {group.Key.Space};\n{type.Modifiers} {type.Keyword} {group.Key.Type}\n{{\n")
                .Append("    private sealed class WorldState\n    {\n");
            foreach (var property in group) code.Append($"        public {property.Type} {property.Identifier}{Initial(property)};\n");
            code.Append("    }\n");
            foreach (var property in group)
            {
                code.Append($"    {property.Modifiers} {property.Type} {property.Identifier}\n    {{\n");
                foreach (var accessor in property.AccessorList!.Accessors)
                    code.Append($"        {accessor.Modifiers} {accessor.Keyword} => ")
                        .Append($"ONYR.Engine.World.State<WorldState>().{property.Identifier}")
                        .Append(accessor.Keyword.Text == "set" ? " = value;\n" : ";\n");
                code.Append("    }\n");
            }
            context.AddSource($"{group.Key.Space}.{group.Key.Type}.g.cs", SourceText.From(code.Append("}\n").ToString(), Encoding.UTF8));
        }
    }

    private static string Name(PropertyDeclarationSyntax property) => ((TypeDeclarationSyntax)property.Parent!).Identifier.Text;

    /// <summary>
    /// First throws if there is no namespace around the type, so a marked property needs one.
    /// </summary>
    private static string Space(PropertyDeclarationSyntax property) =>
        property.Ancestors().OfType<BaseNamespaceDeclarationSyntax>().First().Name.ToString();

    /// <summary>
    /// The first argument found on the property's attributes becomes the start value:
    /// "[PerWorld(5)] int" gives " = 5". Without one, the order of the tests matters: "int[]?" ends
    /// in "?" and stays null, "int[]" starts as "[]", and a plain "int" gets "new()", which is 0.
    /// </summary>
    private static string Initial(PropertyDeclarationSyntax property)
    {
        var given = property.AttributeLists.SelectMany(list => list.Attributes)
            .Select(mark => mark.ArgumentList?.Arguments.FirstOrDefault()).FirstOrDefault(argument => argument is not null);
        var type = property.Type.ToString();
        return given is not null ? $" = {given}" : type.EndsWith("?") ? "" : type == "string" ? " = \"\""
            : type.EndsWith("]") ? " = []" : " = new()";
    }
}
