/*
 * Links types of a compiled assembly to the source files that use them, by joining reflection with
 * the portable symbols beside the assembly. The constructor opens the symbols and settles the
 * files of each type; All then goes through these types, gathers the types named in declarations,
 * signatures and IL, and takes the file from the debug information of the method. The sequence
 * from All is lazy and reads the symbols while it runs, so it must be used up before Dispose.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Halvo.Tests;

/// <summary>Which source file of a built program uses which of its types, read from what the compiler made. Constants leave no trace there.</summary>
public sealed class AssemblyReferences : IDisposable
{
    /// <summary>
    /// DeclaredOnly keeps inherited members out, so a member counts for the type that declares it
    /// and not again for its heirs.
    /// </summary>
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>Marks the list of the files in which a type without code stands.</summary>
    static readonly Guid TypeDocuments = new("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3");
    /// <summary>
    /// Opcode values are signed 16-bit numbers, so two-byte codes come out negative: ceq is -511,
    /// and the mask makes it 0xfe01, the key that Body builds from the prefix and the second byte.
    /// </summary>
    static readonly Dictionary<int, OperandType> Operands = typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => code.Value & 0xffff, static code => code.OperandType);

    readonly Module module;
    readonly MetadataReaderProvider provider;
    readonly MetadataReader symbols;
    readonly Dictionary<Type, string[]> files;

    public AssemblyReferences(Assembly assembly)
    {
        module = assembly.ManifestModule;
        // Fails when no symbol file lies beside the assembly. The provider owns the stream and
        // closes it in Dispose.
        provider = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(assembly.Location, ".pdb")));
        symbols = provider.GetMetadataReader();
        // Needs symbols to be set already. ToArray reads everything now, so FilesOf needs no open
        // symbols later.
        files = assembly.GetTypes().ToDictionary(static type => type, type => FindFiles(type).Distinct().ToArray());
    }

    /// <summary>The files in which a type stands. What the compiler added has none.</summary>
    public IReadOnlyList<string> FilesOf(Type type) => files[type];

    /// <summary>
    /// Types of other assemblies are no keys of the table and drop out here; ten uses in one file
    /// become one pair.
    /// </summary>
    public IEnumerable<(string File, Type Type)> All() => files.Keys.SelectMany(Uses).Where(use => files.ContainsKey(use.Type)).Distinct();

    public void Dispose() => provider.Dispose();

    IEnumerable<string> FindFiles(Type type)
    {
        // The blob is a row of compressed integers, each the row number of a document.
        foreach (var handle in symbols.GetCustomDebugInformation(MetadataTokens.EntityHandle(type.MetadataToken)))
        {
            var information = symbols.GetCustomDebugInformation(handle);
            if (symbols.GetGuid(information.Kind) != TypeDocuments) continue;
            for (var blob = symbols.GetBlobReader(information.Value); blob.RemainingBytes > 0;)
                yield return Name(MetadataTokens.DocumentHandle(blob.ReadCompressedInteger()));
        }
        // A partial type has methods in several files, and many in the same one; the constructor
        // removes the repeats.
        foreach (var method in Methods(type))
            if (FileOf(method) is { } file)
                yield return file;
    }

    IEnumerable<(string File, Type Type)> Uses(Type type)
    {
        // What stands outside of methods belongs to the first file: one cannot tell more.
        var home = files[type].FirstOrDefault();
        if (home == null) yield break;
        foreach (var used in Declared(type).SelectMany(Parts)) yield return (home, used);
        foreach (var method in Methods(type))
            foreach (var used in Signature(method).Concat(Body(method)).SelectMany(Parts))
                yield return (FileOf(method) ?? home, used);
    }

    static IEnumerable<MethodBase> Methods(Type type) => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own));

    /// <summary>
    /// BaseType is null for an interface; Parts drops it.
    /// </summary>
    static IEnumerable<Type?> Declared(Type type) =>
        [type.BaseType, .. type.GetInterfaces(), .. type.GetFields(Own).Select(static field => field.FieldType), .. type.GetCustomAttributesData().Select(static attribute => attribute.AttributeType)];

    static IEnumerable<Type?> Signature(MethodBase method) => method.GetParameters().Select(static parameter => parameter.ParameterType).Append((method as MethodInfo)?.ReturnType);

    IEnumerable<Type?> Body(MethodBase method)
    {
        if (method.GetMethodBody() is not { } body) yield break;
        foreach (var local in body.LocalVariables) yield return local.LocalType;
        var code = body.GetILAsByteArray()!;
        // Tokens in generic code may name type parameters and resolve only with these arguments. A
        // constructor must not be asked for its own, it would throw.
        var (ofType, ofMethod) = (method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null);
        for (var i = 0; i < code.Length;)
        {
            // The prefix 0xfe takes a second byte, and the increment inside the index already
            // moves to it.
            var operand = Operands[code[i] == 0xfe ? 0xfe00 | code[++i] : code[i]];
            i++;
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
                foreach (var type in Named(module.ResolveMember(BitConverter.ToInt32(code, i), ofType, ofMethod)!))
                    yield return type;
            // Steps over the operand; a wrong size would make the walk read operand bytes as
            // opcodes. A switch holds a count and that many targets: three targets take 4 + 4 * 3
            // = 16 bytes.
            i += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, i),
                _ => 4,
            };
        }
    }

    /// <summary>
    /// A call of Deal&lt;Card&gt; on Deck names Deck and Card.
    /// </summary>
    static IEnumerable<Type?> Named(MemberInfo member) => member switch
    {
        Type type => [type],
        MethodInfo { IsGenericMethod: true } method => [method.DeclaringType, .. method.GetGenericArguments()],
        _ => [member.DeclaringType],
    };

    /// <summary>A list of cards is a list, and cards.</summary>
    static IEnumerable<Type> Parts(Type? type)
    {
        while (type?.HasElementType == true) type = type.GetElementType();
        if (type is not { IsGenericParameter: false }) return [];
        // Gives the generic definition because that is what the table has as key:
        // Dictionary<string, List<Card>> becomes string, Card, List<> and Dictionary<,>.
        return type.IsGenericType ? type.GetGenericArguments().SelectMany(Parts).Append(type.GetGenericTypeDefinition()) : [type];
    }

    string? FileOf(MethodBase method)
    {
        // The low 24 bits of a token are its row, and a method has the same row in the debug
        // table: 0x06000005 leads to row 5.
        var information = symbols.GetMethodDebugInformation(MetadataTokens.MethodDebugInformationHandle(method.MetadataToken & 0xffffff));
        // The document is nil when a method has points in several files; then the file of its
        // first point counts.
        if (!information.Document.IsNil) return Name(information.Document);
        return information.SequencePointsBlob.IsNil ? null : Name(information.GetSequencePoints().First().Document);
    }

    string Name(DocumentHandle document) => symbols.GetString(symbols.GetDocument(document).Name).Replace('\\', '/');
}
