using System.Reflection;

namespace Engine;

/// <summary>
/// Calls the static methods that are marked with a <see cref="GameHookAttribute"/>, such as <see cref="WhenGameEndsAttribute"/>, when their
/// moment has come.
/// </summary>
internal static class GameHooks
{
    private const BindingFlags OWN_STATIC =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Assembly, MethodInfo[]> _hooks = [];

    /// <summary>
    /// Calls all methods with one of the attributes: those of the first assembly first, but in no particular order within an assembly.
    /// </summary>
    public static void Run<THook>(IEnumerable<Assembly> assemblies) where THook : GameHookAttribute
    {
        foreach (MethodInfo hook in assemblies.SelectMany(HooksOf).Where(hook => hook.IsDefined(typeof(THook))))
            Guarded.Call(() => Registry.Call(hook, target: null));
    }

    /// <summary>
    /// Returns these assemblies and all that they refer to, as far as those use the engine. Each one comes after those that it refers to.
    /// Signed assemblies are left out.
    /// </summary>
    public static List<Assembly> WithLibraries(IEnumerable<Assembly> assemblies)
    {
        List<Assembly> found = [];
        foreach (Assembly assembly in assemblies) AddWithLibraries(assembly, found);
        return found;
    }

    private static void AddWithLibraries(Assembly assembly, List<Assembly> found)
    {
        if (found.Contains(assembly)) return;
        foreach (AssemblyName reference in assembly.GetReferencedAssemblies())
        {
            // The assemblies of the .NET runtime are signed, and ours aren't. This saves loading all of the runtime.
            bool isSigned = reference.GetPublicKeyToken() is { Length: > 0 };
            if (isSigned) continue;
            Assembly library = Assembly.Load(reference);
            if (UsesEngine(library)) AddWithLibraries(library, found);
        }
        found.Add(assembly);
    }

    private static bool UsesEngine(Assembly library)
    {
        string? engine = typeof(Game).Assembly.GetName().Name;
        return library.GetReferencedAssemblies().Any(reference => reference.Name == engine);
    }

    private static MethodInfo[] HooksOf(Assembly assembly)
    {
        if (_hooks.TryGetValue(assembly, out MethodInfo[]? known)) return known;
        MethodInfo[] hooks =
        [
            .. assembly.GetTypes()
                .Where(type => !type.ContainsGenericParameters) // nobody could call their methods without a type argument
                .SelectMany(type => type.GetMethods(OWN_STATIC))
                .Where(method => method.IsDefined(typeof(GameHookAttribute))),
        ];
        _hooks[assembly] = hooks;
        return hooks;
    }
}
