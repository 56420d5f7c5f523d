using System.Reflection;
using Content;

namespace Desktop.Tests;

/// <summary>Shows a test scene in the real window: <c>dotnet run --project tests/Desktop.Tests -- SCENE [OPTIONS]</c>.</summary>
public static class Gallery
{
    private const BindingFlags STATIC = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static IEnumerable<MethodInfo> Scenes => typeof(Gallery).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(STATIC))
        .Where(method => method.IsDefined(typeof(GallerySceneAttribute)));

    public static string NameOf(MethodInfo scene) => $"{scene.DeclaringType!.Name}.{scene.Name}";

    private static int Main(string[] arguments)
    {
        string? wanted = arguments.FirstOrDefault();
        if (Scenes.Where(scene => NameOf(scene) == wanted || scene.Name == wanted).ToList() is [var found])
        {
            // Unless told otherwise, keep away from the player's own saves.
            string saves = Path.Combine(Path.GetTempPath(), "talloway-gallery");
            return Launcher.Run(["--saves", saves, .. arguments[1..]], () => GameContent.Setup with
            {
                Assemblies = [.. GameContent.Setup.Assemblies, typeof(Gallery).Assembly],
                Scenes = [new SceneDefinition($"Gallery/{found.Name}", found.CreateDelegate<Action>())],
            });
        }

        Console.WriteLine("Name one of these scenes:");
        foreach (string name in Scenes.Select(NameOf).Order()) Console.WriteLine($"  {name}");
        return wanted is null ? 0 : 2;
    }
}
