namespace Framework.Core;

/// <summary>A level of the view that showed an app, with the values there that other installs may see otherwise.</summary>
public class Customizer
{
    public string? Name;
    public List<ABCustomization>? Customizations;
    public Customizer? Children; // the next level inwards

    /// <summary>A place that shows a game by one of its pictures, which it names if other installs see another.</summary>
    public static Customizer Of(string place, GameInfo game, string textureProperty) => new()
    {
        Name = place,
        Customizations = [.. ABCustomization.Of(game, textureProperty, isMainAB: true)],
    };

    /// <summary>The names of all levels from here inwards, with dots between them.</summary>
    public string FullPath() => Children is null ? Name ?? "" : $"{Name}.{Children.FullPath()}";

    /// <summary>The values of all levels from here inwards.</summary>
    /// <param name="parent">The path of the level around this one.</param>
    public IEnumerable<FullABCustomization> GetFullCustomizations(string? parent = null)
    {
        string path = parent is null ? Name ?? "" : $"{parent}.{Name}";
        foreach (ABCustomization value in Customizations ?? [])
        {
            yield return new FullABCustomization
            {
                Path = path,
                Key = value.Name,
                Value = value.Option,
                ValueIndex = value.OptionIndex,
                IsMainAB = value.IsMainAB,
            };
        }
        foreach (FullABCustomization value in Children?.GetFullCustomizations(path) ?? []) yield return value;
    }
}

/// <summary>One of several values that an install may see.</summary>
/// <param name="isMainAB">It is the one that its place is reported with.</param>
public class ABCustomization(string? name, string? option, int optionIndex, bool isMainAB)
{
    public string? Name => name;

    public string? Option => option;

    public int OptionIndex => optionIndex;

    public bool IsMainAB => isMainAB;

    /// <summary>None if all installs see the same picture there.</summary>
    public static IEnumerable<ABCustomization> Of(GameInfo game, string textureProperty, bool isMainAB)
    {
        if (game.TryGetAbTexture(textureProperty, out string? picked, out int index, out bool multiple) && multiple)
            yield return new ABCustomization(textureProperty, picked, index, isMainAB);
    }
}

/// <summary>The same, as it is written down.</summary>
public class FullABCustomization
{
    public string? Path; // of the level that showed it
    public string? Key;
    public string? Value;
    public int ValueIndex;
    public bool IsMainAB;
}
