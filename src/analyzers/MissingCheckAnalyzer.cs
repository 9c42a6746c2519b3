/*
 * Reports an error wherever code tests an engine object for null, in any of the forms that Check
 * handles. At the start of a compilation, Initialize looks up the engine's root type and registers
 * Check only if it is found. Check picks out the operand under test, with IsNull and
 * TestsOnlyForNull deciding whether a comparison or pattern is about null. Its local Report then
 * complains only if the operand's static type is the root type or derives from it.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace ONYR.Analyzers;

/// <summary>
/// Refuses null tests on engine objects. A destroyed object is not null but counts as missing,
/// so only <c>Exists()</c> gives the right answer. <c>x is T found</c> passes, for what can't have been destroyed yet,
/// such as a search's result or an own part; elsewhere <c>&amp;&amp; found.Exists()</c> follows it.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class MissingCheckAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor rule = new(
        "ONYR001", "Null test on an engine object", "'{0}' may be destroyed without being null; ask Exists() instead of '{1}'",
        "Correctness", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(rule);

    public override void Initialize(AnalysisContext context)
    {
        // Check may run on several threads at once, so it keeps no state outside its own call.
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            // The engine itself keeps references whose life it rules.
            if (start.Compilation.AssemblyName == "Onyr.Engine") return;
            // The root type is looked up once for each compilation and handed on to each check. A
            // project that doesn't know the type gets no checks.
            if (start.Compilation.GetTypeByMetadataName("ONYR.Engine.EngineObject") is not { } root) return;
            // Each kind listed here needs its case in Check, and a new case there needs its kind
            // here.
            start.RegisterOperationAction(c => Check(c, root), OperationKind.Binary, OperationKind.IsPattern,
                OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment);
        });
    }

    private static void Check(OperationAnalysisContext context, INamedTypeSymbol root)
    {
        switch (context.Operation)
        {
            // Null may stand on either side, so both "x == null" and "null == x" lead to x.
            case IBinaryOperation { OperatorKind: BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals } binary:
                if (IsNull(binary.RightOperand)) Report(binary.LeftOperand, "== null");
                else if (IsNull(binary.LeftOperand)) Report(binary.RightOperand, "== null");
                break;
            case IIsPatternOperation pattern when TestsOnlyForNull(pattern.Pattern): Report(pattern.Value, "is null"); break;
            case IConditionalAccessOperation access: Report(access.Operation, "?."); break;
            case ICoalesceOperation coalesce: Report(coalesce.Value, "??"); break;
            case ICoalesceAssignmentOperation assignment: Report(assignment.Target, "??="); break;
        }

        // Implicit conversions are peeled off first, since an operand converted to object would
        // otherwise hide the type that was written.
        void Report(IOperation tested, string written)
        {
            while (tested is IConversionOperation { IsImplicit: true } conversion) tested = conversion.Operand;
            // Climbs from the static type through its base classes, so a variable typed as an
            // interface or as object is not reported.
            for (var type = tested.Type; type is not null; type = type.BaseType)
                if (SymbolEqualityComparer.Default.Equals(type, root))
                {
                    context.ReportDiagnostic(Diagnostic.Create(rule, tested.Syntax.GetLocation(), tested.Type!.Name, written));
                    return;
                }
        }
    }

    /// <summary>
    /// Explicit casts are peeled off, too, so "(object)null" counts as null. HasValue must be
    /// tested because an operand that is no constant also has a null Value.
    /// </summary>
    private static bool IsNull(IOperation operation)
    {
        while (operation is IConversionOperation conversion) operation = conversion.Operand;
        return operation.ConstantValue is { HasValue: true, Value: null };
    }

    /// <summary>
    /// "is not null" is unwrapped to its constant, and "is { }" counts when it doesn't narrow the
    /// type. "is { Name: ... }" and "is T found" ask for more than null and give false.
    /// </summary>
    private static bool TestsOnlyForNull(IPatternOperation pattern) => pattern switch
    {
        IConstantPatternOperation constant => IsNull(constant.Value),
        INegatedPatternOperation negated => TestsOnlyForNull(negated.Pattern),
        IRecursivePatternOperation { DeconstructionSubpatterns.Length: 0, PropertySubpatterns.Length: 0 } recursive =>
            SymbolEqualityComparer.Default.Equals(recursive.InputType, recursive.MatchedType),
        _ => false,
    };
}
