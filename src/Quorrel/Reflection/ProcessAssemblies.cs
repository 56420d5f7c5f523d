using System.Reflection;

namespace Quorrel;

/// <summary>The assemblies whose types can be saved.</summary>
internal static class ProcessAssemblies
{
    private const string GAME_ASSEMBLY = "Core";

    /// <summary>All that are loaded, this library first and the game's among them.</summary>
    public static IEnumerable<Assembly> Loaded()
    {
        Assembly library = typeof(ProcessAssemblies).Assembly;
        LoadGame();
        return AppDomain.CurrentDomain.GetAssemblies().Where(each => !each.IsDynamic).OrderBy(each => each != library);
    }

    // The runtime loads an assembly only when its code first runs, which may be after the tables are built for good.
    private static void LoadGame()
    {
        try
        {
            Assembly.Load(GAME_ASSEMBLY);
        }
        catch (FileNotFoundException)
        {
            // The library is used on its own.
        }
    }
}
