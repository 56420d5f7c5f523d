using Framework.Extensions;
using Framework.UI;

namespace Core.Tests;

/// <summary>
/// The base of tests that use the menus of <see cref="MenuScene"/>, and above all the people strip. That shows photographs of
/// people who are away. A finger pulls a photograph up to bring the person, and drops a person onto the strip to put them
/// away.
/// </summary>
public abstract class MenuTest(Func<ManagerBase[]>? managers = null, IEnumerable<Asset>? assets = null)
    : FrameworkTest(() => [.. managers?.Invoke() ?? [], .. MenuScene.Build()], [_men, _women, _body, .. _tags.Values, .. assets ?? []])
{
    // Categories of people in the strip. Each is also the index of its button in the main menu.
    protected const int MEN = 0;
    protected const int WOMEN = 1;
    protected const int FAVOURITES = 7;

    // The view begins at the left end of the room.
    private const float IN_VIEW_X = 3;
    private const float OUT_OF_VIEW_X = 25;

    private static readonly Asset<CharacterData> _men = new("People/Male Adult", () => new CharacterData());
    private static readonly Asset<CharacterData> _women =
        new("People/Female Adult", () => new CharacterData { gender = CharacterGender.Female });

    private static readonly Asset<Sprite> _body = new("People/Body", () => MenuScene.CreateSprite("Body"));
    private static readonly Dictionary<string, Asset<CharacterTag>> _tags = (new string[] { "Nora", "Ida", "Eva", "Tom" })
        .ToDictionary(name => name, name => new Asset<CharacterTag>($"Tags/{name}", () => new CharacterTag()));

    protected static MenuManager Menus => Runner.GetManager<MenuManager>()!;

    protected static MenuCharacter Strip => Menus.menuCharacter!;

    /// <summary>The names of those whose photographs are in the strip, from left to right.</summary>
    protected static string[] NamesInStrip =>
        [.. Strip.GetComponentsBelow<MenuCharacterElement>().Select(picture => picture.character.Name)];

    /// <summary>A point in the middle of the open strip, which lies below the room's floor.</summary>
    protected static Vector2 PointOverStrip => new(Camera.Main!.Transform.X, -1.4f);

    protected static CharacterController Person(string name) => Find<CharacterController>(name);

    protected static MenuCharacterElement PhotographOf(string name) => Find<MenuCharacterElement>($"Element: {name}");

    /// <summary>
    /// Starts a new world with four people. Nora, Ida and Tom are at home, but only Nora is in view. Eva is outside, in a room
    /// that was saved already.
    /// </summary>
    protected void StartNewWorldWithPeople()
    {
        StartNewWorld(
            home: () =>
            {
                PlacementCollider floor = Things.AddFloor();
                BuildPerson("Nora", IN_VIEW_X, floor);
                BuildPerson("Ida", OUT_OF_VIEW_X, floor);
                BuildPerson("Tom", OUT_OF_VIEW_X + 2, floor);
            },
            outside: () => BuildPerson("Eva", IN_VIEW_X, Things.AddFloor()));
        GoTo(World.Outside);
        GoTo(World.Home);
    }

    /// <summary>Shows a category in the strip, or closes the strip if it shows that category already.</summary>
    protected void ToggleStrip(int category)
    {
        Strip.Show(category, force: false);
        WaitSeconds(1.2f);
    }

    /// <summary>Carries a person from the room over the strip, and keeps hold of them.</summary>
    protected Finger HoldOverStrip(string name) =>
        FingerDown(Person(name).Transform.PositionXY).MoveTo(PointOverStrip, frames: 4).Rest(2);

    protected void PutIntoStrip(string name) => HoldOverStrip(name).Up();

    /// <summary>Pulls a person's photograph up out of the strip, and keeps hold of the person above the floor.</summary>
    protected Finger PullOut(string name) =>
        FingerDown(PhotographOf(name).Transform.PositionXY).MoveTo(Camera.Main!.Transform.X + 2, 2.5f, frames: 4);

    /// <summary>Taps a button of the main menu.</summary>
    protected void TapButton(string name)
    {
        Tap(Find<ContextMenuUIButton>(name).Transform.PositionXY);
        WaitSeconds(0.7f);
    }

    /// <summary>Adds a person with a hat. Tom is a man, and all others are women.</summary>
    protected static CharacterController BuildPerson(string name, float x, Component on)
    {
        GameObject person = Things.AddToyForSockets(x, 1, SocketTagValues.AREA_CHARACTER_SITTING, on, name: name).GameObject;
        person.Transform.GetChild(0).GameObject.AddComponent<SpriteRenderer>().Sprite = _body;
        _ = new GameObject($"{name}'s hat", person.Transform);
        Shareable shareable = person.AddComponent<Shareable>();
        shareable.ShareOptions = ShareableFlags.Character;
        shareable.shareableTag = _tags[name];
        CharacterController character = person.AddComponent<CharacterController>();
        character.characterData = name == "Tom" ? _men : _women;
        return character;
    }
}
