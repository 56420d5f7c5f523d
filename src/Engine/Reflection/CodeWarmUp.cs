using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Prepares types and methods in the background, before they are first used. Otherwise, the runtime and the engine would do this during the
/// first visit to a place, which would then take longer. No code of the game is run by this.
/// </summary>
public static class CodeWarmUp
{
    /// <summary>
    /// Starts the preparation. This is only for a game that was compiled in advance. In any other, every method would be compiled now,
    /// which takes long. An exception is logged.
    /// </summary>
    public static Task Begin(params Assembly[] assemblies) => Task.Run(() => Guarded.Call(WarmUp, assemblies));

    private static void WarmUp(Assembly[] assemblies)
    {
        Registry.FindType(typeof(Game).FullName!); // any name will do: the first search makes a table of all types

        foreach (Type type in assemblies.SelectMany(assembly => assembly.GetTypes()).ToList())
        {
            bool isComponent = !type.ContainsGenericParameters && !type.IsAbstract && type.IsAssignableTo(typeof(Component));
            if (isComponent) ComponentKind.Of(type); // it remembers each type
        }

        foreach (Assembly assembly in assemblies) PrepareMethodsOf(assembly);
    }

    /// <summary>
    /// Has the runtime prepare all methods of an assembly. They are found in the assembly's metadata, and not by reflection, because the
    /// runtime would keep a <see cref="MethodInfo"/> of each in memory for ever.
    /// </summary>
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
                if (!HasBody(method) || method.GetGenericParameters().Count > 0) continue;
                RuntimeHelpers.PrepareMethod(module.GetRuntimeMethodHandleFromMetadataToken(MetadataTokens.GetToken(handle)));
            }
        }
    }

    /// <summary>
    /// Whether the assembly contains code for the method. Abstract and native methods have none, nor have those whose code the runtime
    /// itself creates, such as accessors of private fields.
    /// </summary>
    private static bool HasBody(MethodDefinition method) =>
        (method.Attributes & (MethodAttributes.Abstract | MethodAttributes.PinvokeImpl)) == 0 &&
        (method.ImplAttributes & MethodImplAttributes.CodeTypeMask) == MethodImplAttributes.IL;
}
