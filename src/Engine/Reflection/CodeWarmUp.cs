using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Does on a worker what the runtime and the engine would do at the first use of each type and method, which would hold up
/// the first visit of a place. It runs none of the game's code, so it may go on beside the game.
/// </summary>
public static class CodeWarmUp
{
    /// <summary>For a precompiled game: in any other, it would compile all there is. A failure is logged.</summary>
    public static Task Begin(params Assembly[] assemblies) => Task.Run(() => Guarded.Call(WarmUp, assemblies));

    private static void WarmUp(Assembly[] assemblies)
    {
        Registry.FindType(typeof(Game).FullName!); // lists all names
        List<Type> types = [.. assemblies.SelectMany(each => each.GetTypes()).Where(type => !type.ContainsGenericParameters)];
        foreach (Type type in types.Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(Component))))
            ComponentKind.Of(type);

        Array.ForEach(assemblies, PrepareMethodsOf);
    }

    // By their numbers in the assembly's tables: reflection would keep a description of each method for ever.
    private static unsafe void PrepareMethodsOf(Assembly assembly)
    {
        if (!assembly.TryGetRawMetadata(out byte* tables, out int length)) return;
        var metadata = new MetadataReader(tables, length);
        ModuleHandle module = assembly.ManifestModule.ModuleHandle;
        foreach (TypeDefinition type in metadata.TypeDefinitions.Select(metadata.GetTypeDefinition))
        {
            if (type.GetGenericParameters().Count > 0) continue;
            foreach (MethodDefinitionHandle handle in type.GetMethods())
            {
                MethodDefinition method = metadata.GetMethodDefinition(handle);
                if (!IsCompiled(method) || method.GetGenericParameters().Count > 0) continue;
                RuntimeHelpers.PrepareMethod(module.GetRuntimeMethodHandleFromMetadataToken(MetadataTokens.GetToken(handle)));
            }
        }
    }

    // An accessor of a private field has no body in the assembly: the runtime writes and compiles one.
    private static bool IsCompiled(MethodDefinition method) =>
        (method.Attributes & (MethodAttributes.Abstract | MethodAttributes.PinvokeImpl)) == 0 &&
        (method.ImplAttributes & MethodImplAttributes.CodeTypeMask) == MethodImplAttributes.IL;
}
