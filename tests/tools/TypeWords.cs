/*
 * Turns the binary signatures in assembly metadata into text, as the decoder calls one method for
 * each part of a type and passes in the words already made for the inner parts. It keeps no state,
 * and it leaves out details that could differ between a definition and a reference to it.
 */
using System.Collections.Immutable;
using System.Reflection.Metadata;

namespace ONYR.Tests;

/// <summary>Writes the types of a signature so that a method's own and those by which others call it read the same.</summary>
internal sealed class TypeWords : ISignatureTypeProvider<string, object?>
{
    public string GetArrayType(string element, ArrayShape shape) => element + "[,]";
    public string GetByReferenceType(string element) => "ref " + element;
    public string GetFunctionPointerType(MethodSignature<string> signature) => "delegate*";
    public string GetGenericInstantiation(string type, ImmutableArray<string> arguments) => $"{type}<{string.Join(", ", arguments)}>";
    /// <summary>
    /// Numbers stand in for the names of type parameters, so a Dictionary from int to a class's
    /// first parameter reads Dictionary`2&lt;Int32, T0&gt;.
    /// </summary>
    public string GetGenericMethodParameter(object? context, int index) => "M" + index;
    public string GetGenericTypeParameter(object? context, int index) => "T" + index;
    /// <summary>
    /// Drops modifiers, such as the one that marks an init accessor.
    /// </summary>
    public string GetModifiedType(string modifier, string unmodified, bool isRequired) => unmodified;
    public string GetPinnedType(string element) => element;
    public string GetPointerType(string element) => element + "*";
    public string GetPrimitiveType(PrimitiveTypeCode code) => code.ToString();
    public string GetSZArrayType(string element) => element + "[]";
    /// <summary>
    /// Gives the bare name without namespace, just as for a reference below, so that both match.
    /// </summary>
    public string GetTypeFromDefinition(MetadataReader code, TypeDefinitionHandle handle, byte kind) =>
        code.GetString(code.GetTypeDefinition(handle).Name);
    public string GetTypeFromReference(MetadataReader code, TypeReferenceHandle handle, byte kind) =>
        code.GetString(code.GetTypeReference(handle).Name);
    public string GetTypeFromSpecification(MetadataReader code, object? context, TypeSpecificationHandle handle, byte kind) =>
        code.GetTypeSpecification(handle).DecodeSignature(this, context);
}
