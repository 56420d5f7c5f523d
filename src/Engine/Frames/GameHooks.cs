using System.Reflection;

namespace Engine;

/// <summary>Finds and calls the static methods that are marked for a moment of the game's life.</summary>
internal static class GameHooks
{
    private const BindingFlags OWN_STATIC =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Assembly, MethodInfo[]> _hooks = [];

    public static void Run<TMoment>(IEnumerable<Assembly> assemblies) where TMoment : GameHookAttribute
    {
        foreach (MethodInfo hook in assemblies.SelectMany(HooksOf).Where(hook => hook.IsDefined(typeof(TMoment))))
            Guarded.Call(() => Registry.Call(hook, target: null));
    }

    /// <summary>The assemblies, each after those of its references that stand on the engine too.</summary>
    public static List<Assembly> WithLibraries(IEnumerable<Assembly> assemblies)
    {
        string? engine = typeof(Game).Assembly.GetName().Name;
        IEnumerable<Assembly> LibrariesOf(Assembly assembly) => assembly.GetReferencedAssemblies()
            .Where(reference => reference.GetPublicKeyToken() is not { Length: > 0 }) // spares loading the runtime's
            .Select(Assembly.Load)
            .Where(library => library.GetReferencedAssemblies().Any(reference => reference.Name == engine));
        IEnumerable<Assembly> Unfold(Assembly assembly) => LibrariesOf(assembly).SelectMany(Unfold).Append(assembly);

        return [.. assemblies.SelectMany(Unfold).Distinct()];
    }

    private static MethodInfo[] HooksOf(Assembly assembly)
    {
        if (_hooks.TryGetValue(assembly, out MethodInfo[]? known)) return known;
        return _hooks[assembly] =
        [
            .. assembly.GetTypes()
                .Where(type => !type.ContainsGenericParameters)
                .SelectMany(type => type.GetMethods(OWN_STATIC))
                .Where(method => method.IsDefined(typeof(GameHookAttribute))),
        ];
    }
}
