using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace ONYR.Analyzers;

/// <summary>
/// Wants the same head in each file: usings, then the namespace without braces. The rules that come with the compiler
/// say the same, but bring a hundred others along, which would double the time of a build.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FileLayoutAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor rule = new(
        "ONYR003", "Head of a file", "{0}", "Style", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(Check, SyntaxKind.NamespaceDeclaration, SyntaxKind.UsingDirective);
    }

    private static void Check(SyntaxNodeAnalysisContext context)
    {
        var problem = context.Node switch
        {
            // A file with several namespaces needs the braces.
            NamespaceDeclarationSyntax { Parent: CompilationUnitSyntax { Members.Count: 1 } } => "Write the namespace without braces",
            UsingDirectiveSyntax { Parent: BaseNamespaceDeclarationSyntax } => "Write usings before the namespace",
            _ => null,
        };
        if (problem is not null)
            context.ReportDiagnostic(Diagnostic.Create(rule, context.Node.GetFirstToken().GetLocation(), problem));
    }
}
