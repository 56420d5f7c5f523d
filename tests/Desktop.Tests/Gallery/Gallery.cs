using System.Reflection;
using Content;
using Play;

namespace Desktop.Tests;

/// <summary>
/// Shows a scene of a test in the real window, or the room in which a test plays with a prop:
/// <c>dotnet run --project tests/Desktop.Tests -- NAME [OPTIONS]</c>. Without a name, it lists all of them.
/// </summary>
public static class Gallery
{
    private const BindingFlags STATIC = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static IEnumerable<MethodInfo> Scenes => typeof(Gallery).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(STATIC))
        .Where(method => method.IsDefined(typeof(GallerySceneAttribute)));

    /// <summary>The methods that furnish the room of a test with a prop.</summary>
    private static IEnumerable<MethodInfo> Workbenches => typeof(PropTest).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(PropTest)))
        .SelectMany(type => type.GetMethods(STATIC))
        .Where(method => method.GetParameters() is [var only] && only.ParameterType == typeof(Content.Stage));

    /// <summary>Returns the name by which the gallery knows a method, such as <c>WindowTests.Diary</c>.</summary>
    public static string NameOf(MethodInfo shown) => $"{shown.DeclaringType!.Name}.{shown.Name}";

    private static int Main(string[] arguments)
    {
        string? wanted = arguments.FirstOrDefault();
        if (Scenes.Concat(Workbenches).Where(each => IsCalled(each, wanted)).ToList() is [var found])
        {
            // Each start begins a new world, in a folder of its own. An option can name another folder, since the last --saves counts.
            string saves = Path.Combine(Path.GetTempPath(), "talloway-gallery", NameOf(found));
            if (Directory.Exists(saves)) Directory.Delete(saves, recursive: true);
            return Launcher.Run(["--saves", saves, .. arguments[1..]], () => GameWith(found));
        }

        Console.WriteLine("Name one of these props:");
        Print(Workbenches);
        Console.WriteLine("Or one of these scenes:");
        Print(Scenes);
        return wanted is null ? 0 : 2; // 2: there is no such name, or there are several
    }

    /// <summary>Returns whether this is the name of a method, with or without its class, or that of the class alone.</summary>
    private static bool IsCalled(MethodInfo shown, string? name) =>
        name is not null && (name == NameOf(shown) || name == shown.Name || name == shown.DeclaringType!.Name);

    private static GameSetup GameWith(MethodInfo shown)
    {
        if (shown.GetParameters().Length > 0)
            return GameContent.GoingOnTo(new Workbench(shown.CreateDelegate<Action<Content.Stage>>()).Define());

        return GameContent.Setup with
        {
            Assemblies = [.. GameContent.Setup.Assemblies, typeof(Gallery).Assembly],
            Scenes = [new SceneDefinition($"Gallery/{shown.Name}", shown.CreateDelegate<Action>())],
        };
    }

    private static void Print(IEnumerable<MethodInfo> names)
    {
        foreach (string name in names.Select(NameOf).Order()) Console.WriteLine($"  {name}");
    }
}
