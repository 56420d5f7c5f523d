namespace Framework.Core;

/// <summary>
/// Describes for reports where a game was shown: in which view, in which part of that view, and so on. Each of these levels is an object of
/// this class. It also lists the pictures that the level showed in one of several versions.
/// </summary>
/// <example>A game's tile in the panel at the side is the level "verticalbanner" with the child "element".</example>
public class Customizer
{
    public string? Name; // of this level
    public List<ABCustomization>? Customizations; // the pictures of this level that have several versions
    public Customizer? Children; // the level inside this one; null for the innermost

    /// <summary>Describes a view that shows one main picture of a game.</summary>
    /// <param name="place">The name of the view in reports.</param>
    /// <param name="textureProperty">The key of the picture in the game's description.</param>
    public static Customizer Of(string place, GameInfo game, string textureProperty) => new()
    {
        Name = place,
        Customizations = [.. ABCustomization.Of(game, textureProperty, isMainAB: true)],
    };

    /// <summary>Joins the names of this level and all inside it, such as "verticalbanner.element".</summary>
    public string FullPath() => Children is null ? Name ?? "" : $"{Name}.{Children.FullPath()}";

    /// <summary>Lists the pictures of this level and all inside it.</summary>
    /// <param name="parent">The path of the level around this one, or null if this is the outermost.</param>
    public IEnumerable<FullABCustomization> GetFullCustomizations(string? parent = null)
    {
        string path = parent is null ? Name ?? "" : $"{parent}.{Name}";
        foreach (ABCustomization picture in Customizations ?? [])
        {
            yield return new FullABCustomization
            {
                Path = path,
                Key = picture.Name,
                Value = picture.Option,
                ValueIndex = picture.OptionIndex,
                IsMainAB = picture.IsMainAB,
            };
        }
        foreach (FullABCustomization picture in Children?.GetFullCustomizations(path) ?? []) yield return picture;
    }
}

/// <summary>A picture that was shown in one of several versions.</summary>
/// <param name="name">The key of the picture in the game's description, such as "game_icon".</param>
/// <param name="option">The shown version's key on the web host.</param>
/// <param name="optionIndex">The number of the shown version, from 0.</param>
/// <param name="isMainAB">Whether reports name the version of this picture. A view has one such picture at most.</param>
public class ABCustomization(string? name, string? option, int optionIndex, bool isMainAB)
{
    public string? Name => name;

    public string? Option => option;

    public int OptionIndex => optionIndex;

    public bool IsMainAB => isMainAB;

    /// <returns>The picture, or nothing if there is only one version.</returns>
    public static IEnumerable<ABCustomization> Of(GameInfo game, string textureProperty, bool isMainAB)
    {
        bool isFound = game.TryGetAbTexture(textureProperty, out string? shownKey, out int shownIndex, out bool hasOtherVersions);
        if (isFound && hasOtherVersions) yield return new ABCustomization(textureProperty, shownKey, shownIndex, isMainAB);
    }
}

/// <summary>An <see cref="ABCustomization"/> in a file, with the path of the view that showed the picture.</summary>
public class FullABCustomization
{
    public string? Path; // see Customizer.FullPath
    public string? Key; // of the picture in the game's description
    public string? Value; // the shown version's key on the web host
    public int ValueIndex;
    public bool IsMainAB;
}
