using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Does on a worker what the runtime and the engine would do at the first use of each type and method, which would hold up
/// the first visit of a place. It runs none of the game's code, so it may go on beside the game.
/// </summary>
public static class CodeWarmUp
{
    private const BindingFlags DECLARED =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>For a precompiled game: in any other, it would compile all there is. A failure is logged.</summary>
    public static Task Begin(params Assembly[] assemblies) => Task.Run(() => Guarded.Call(WarmUp, assemblies));

    private static void WarmUp(Assembly[] assemblies)
    {
        Registry.FindType(typeof(Game).FullName!); // lists all names
        CrossSceneIdentifier.IdentityOf(nameof(CodeWarmUp)); // loads the system's library of hashes
        List<Type> types = [.. assemblies.SelectMany(each => each.GetTypes()).Where(type => !type.ContainsGenericParameters)];
        foreach (Type type in types.Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(Component))))
        {
            ComponentKind.Of(type);
            SavedFields.RecordFieldsOf(type);
        }

        foreach (Type type in types.Where(type => !type.IsAssignableTo(typeof(Delegate))))
        {
            foreach (MethodBase method in type.GetMembers(DECLARED).OfType<MethodBase>())
            {
                if (!method.IsAbstract && !method.ContainsGenericParameters) RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }
}
