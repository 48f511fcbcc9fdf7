/*
 * Finds a class's own members that carry a given attribute by reading the metadata tables of its
 * assembly. Of walks the fields, properties and methods of the type definition, IsMarked and
 * IsCalled compare the attribute class, and only a hit is turned into a MemberInfo. One reader per
 * assembly is kept in readers. Inherited members are not reported, so LayoutPlan asks once for
 * each class of the line.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

/// <summary>
/// Finds the few members of a class that carry an attribute. Asked for all members, the runtime would describe those of the base classes
/// anew for each class, and keep the descriptions for ever: several megabytes.
/// </summary>
public static class MarkedMembers
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    static readonly ConcurrentDictionary<Assembly, MetadataReader> readers = new();

    /// <summary>Those that the class itself declares: fields, then properties, then methods.</summary>
    /// <param name="type">Perhaps made from a generic one.</param>
    /// <param name="mark">The exact class of the attribute.</param>
    public static IEnumerable<MemberInfo> Of(Type type, Type mark)
    {
        var reader = readers.GetOrAdd(type.Assembly, Open);
        // A constructed type such as List<int> has the token of its generic definition, so the
        // lookup works for it too.
        var definition = reader.GetTypeDefinition((TypeDefinitionHandle)MetadataTokens.EntityHandle(type.MetadataToken));
        foreach (var handle in definition.GetFields())
            if (IsMarked(reader, reader.GetFieldDefinition(handle).GetCustomAttributes(), mark)) yield return Find(type, handle, reader.GetFieldDefinition(handle).Name);
        foreach (var handle in definition.GetProperties())
            if (IsMarked(reader, reader.GetPropertyDefinition(handle).GetCustomAttributes(), mark)) yield return Find(type, handle, reader.GetPropertyDefinition(handle).Name);
        foreach (var handle in definition.GetMethods())
            if (IsMarked(reader, reader.GetMethodDefinition(handle).GetCustomAttributes(), mark)) yield return Find(type, handle, reader.GetMethodDefinition(handle).Name);

        // Overloads share a name, so the token picks the right one. Searching the given type
        // rather than its generic definition yields a member whose value can be read and set.
        MemberInfo Find(Type owner, EntityHandle handle, StringHandle name) =>
            Array.Find(owner.GetMember(reader.GetString(name), Own), member => member.MetadataToken == MetadataTokens.GetToken(handle))!;
    }

    /// <summary>
    /// The reader works directly on the memory of the loaded assembly, which stays alive because
    /// readers holds the assembly as a key. An assembly that offers no raw metadata, such as one
    /// built at run time, raises the exception.
    /// </summary>
    static unsafe MetadataReader Open(Assembly assembly) =>
        assembly.TryGetRawMetadata(out var start, out var length) ? new MetadataReader(start, length) : throw new NotSupportedException($"{assembly} describes no classes.");

    static bool IsMarked(MetadataReader reader, CustomAttributeHandleCollection attributes, Type mark)
    {
        foreach (var handle in attributes)
        {
            // Metadata names an attribute by its constructor: a method definition if the attribute
            // class lies in the same assembly, otherwise a member reference whose parent is the
            // class.
            var maker = reader.GetCustomAttribute(handle).Constructor;
            var owner = maker.Kind == HandleKind.MethodDefinition
                ? reader.GetMethodDefinition((MethodDefinitionHandle)maker).GetDeclaringType()
                : reader.GetMemberReference((MemberReferenceHandle)maker).Parent;
            if (IsCalled(reader, owner, mark)) return true;
        }
        return false;
    }

    static bool IsCalled(MetadataReader reader, EntityHandle type, Type mark)
    {
        // Other kinds, such as the type specification of a generic attribute, fall to default,
        // whose nil name matches nothing. The assembly of the attribute is not compared, only
        // namespace and name.
        var (space, name) = type.Kind switch
        {
            HandleKind.TypeDefinition when reader.GetTypeDefinition((TypeDefinitionHandle)type) is var own => (own.Namespace, own.Name),
            HandleKind.TypeReference when reader.GetTypeReference((TypeReferenceHandle)type) is var other => (other.Namespace, other.Name),
            _ => default,
        };
        return !name.IsNil && reader.StringComparer.Equals(name, mark.Name) && reader.StringComparer.Equals(space, mark.Namespace!);
    }
}
