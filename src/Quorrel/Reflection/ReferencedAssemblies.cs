using System.Reflection;

namespace Quorrel;

/// <summary>The assemblies whose types can be saved.</summary>
internal static class ReferencedAssemblies
{
    private const string GameAssembly = "Core";

    /// <summary>All that are loaded, this library first and the game's among them.</summary>
    public static IEnumerable<Assembly> Loaded()
    {
        Assembly library = typeof(ReferencedAssemblies).Assembly;
        LoadGame();
        return AppDomain.CurrentDomain.GetAssemblies().Where(each => !each.IsDynamic).OrderBy(each => each != library);
    }

    // The runtime loads an assembly only when its code first runs, which may be after the tables are built for good.
    private static void LoadGame()
    {
        try
        {
            Assembly.Load(GameAssembly);
        }
        catch (FileNotFoundException)
        {
            // The library is used on its own.
        }
    }
}
