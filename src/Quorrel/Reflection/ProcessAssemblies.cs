using System.Reflection;

namespace Quorrel;

/// <summary>Finds the assemblies in which saved types can be.</summary>
internal static class ProcessAssemblies
{
    private const string GAME_ASSEMBLY = "Core";

    /// <summary>Returns all loaded assemblies, the one of this library first. The game's own is loaded now if need be.</summary>
    public static IEnumerable<Assembly> Loaded()
    {
        Assembly library = typeof(ProcessAssemblies).Assembly;
        LoadGame();
        return AppDomain.CurrentDomain.GetAssemblies().Where(each => !each.IsDynamic).OrderBy(each => each != library);
    }

    // .NET loads an assembly only when its code is first needed. This can be after the registry of saved types has been filled, and then
    // the types of the game would be missing there.
    private static void LoadGame()
    {
        try
        {
            Assembly.Load(GAME_ASSEMBLY);
        }
        catch (FileNotFoundException)
        {
            // The library is used without the game, as in its tests.
        }
    }
}
