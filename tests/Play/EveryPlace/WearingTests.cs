using Content;
using Framework.Extensions;
using static SocketTagValues;

namespace Play;

/// <summary>Tests that every thing that looks like clothes or jewellery can be worn, and has the right size for a person.</summary>
public class WearingTests : PeopleTest
{
    /// <summary>
    /// How the paths of pictures begin that have such words in their names, but show something else: clothes of animals and dolls, parts of
    /// a soup or a puzzle, ice cream cones and so on.
    /// </summary>
    private static readonly string[] _notForPeople =
    [
        "farm/", "stable/", "fairy-house/sock", "witch-kitchen/thing", "harbour/boot", "puzzle-island/", "fairground/balloon",
        "cafe/cone", "castle-kitchen/cone", "Icons/heart-with-ribbon", "mountain/ski-stick", "sea-bed/starfish-wand",
    ];

    private static WearableKind[] Kinds =>
    [
        new(["hat", "cap", "helmet", "crown", "tiara", "headphones", "cone", "bandana"], [CHARACTER_HAT], 0.45f, 1.6f),
        new(["ribbon", "bow", "ears", "curler"], [CHARACTER_HAT], 0.3f, 1.2f),
        new(["hibiscus", "lotus", "starfish"], [CHARACTER_HAT], 0.2f, 0.6f),
        new(["goggles", "mask", "glasses", "sunglasses", "eyepatch"], [CHARACTER_FACE], 0.7f, 1.1f),
        new(["bandage"], [CHARACTER_FACE], 0.15f, 0.3f),
        new(["scarf", "necklace", "pearls", "medal", "stethoscope", "whistle", "neck"], [CHARACTER_NECK], 0.15f, 0.7f),
        new(["sock", "socks", "shoe", "shoes", "sneaker", "slipper", "sandal", "boot", "skate", "flipper", "flippers"],
            [CHARACTER_SHOE_LEFT, CHARACTER_SHOE_RIGHT], 0.2f, 0.6f),
        new(["ski", "skis"], [CHARACTER_SHOE_LEFT, CHARACTER_SHOE_RIGHT], 0.8f, 1.4f),
        new(["glove", "gloves", "mitten", "band", "wristband"], [CHARACTER_GLOVE_LEFT, CHARACTER_GLOVE_RIGHT], 0.15f, 0.5f),
        new(["shirt", "tee", "pullover", "vest", "dress", "jeans", "trousers", "shorts", "coat", "raincoat"], [CHARACTER_OUTFIT], 0, 2),
    ];

    [Theory, MemberData(nameof(EveryPlace))]
    public void Whatever_looks_wearable_can_be_worn_and_fits(string name)
    {
        if (name != Here.Name) Enter(name);
        CharacterController model = AddPerson(Cast.Max with { Name = "Model", Wears = [] }, 400);

        AssertNone(All<Draggable>(includeInactive: true).Select(toy => FaultOf(toy, model)).OfType<string>().Distinct());
    }

    private string? FaultOf(Draggable toy, CharacterController model)
    {
        string look = LookOf(toy);
        string[] words = look.Split('/', '-');
        WearableKind? kind = Array.Find(Kinds, candidate => candidate.Words.Any(words.Contains));
        if (kind is null || _notForPeople.Any(look.StartsWith)) return null;
        if (!TryToPutOn(toy, model, kind)) return $"{look} can't be worn.";

        float width = WidthOf(toy.Transform.GetChild(0)) / WidthOf(Part<SpriteRenderer>("Model/Head"));
        Object.DestroyNow(toy.GameObject);
        return width >= kind.Narrowest && width <= kind.Widest ? null : $"{look} is {width:0.00} heads wide.";
    }

    /// <summary>Takes a thing off whoever wears it, and puts it onto the model.</summary>
    private bool TryToPutOn(Draggable toy, CharacterController model, WearableKind kind)
    {
        SocketHandlerBase handler = toy.GetRequiredComponent<SocketHandlerBase>();
        Socket? place = model.socketData.GetAllSockets()
            .FirstOrDefault(socket => socket!.HasTag(kind.Places) && handler.HasTag(socket.tags) is not null);
        handler.DiscardFromCurrentSocket(drop: false);
        toy.Transform.Angle = 0; // the thing is turned if somebody in bed wore it
        place?.HoldMe(toy.GameObject);
        Tick();
        return place?.IsHoldingMe(toy.GameObject) == true;
    }

    /// <summary>Returns the path of the first picture that a toy has, such as "cafe/cone". Empty if that picture is no asset.</summary>
    internal static string LookOf(Draggable toy)
    {
        Sprite? first = toy.Transform.GetChild(0).GetComponentBelow<SpriteRenderer>(includeInactive: true)?.Sprite;
        return (first == null ? null : Resources.PathOf(first))?.Replace("Pictures/", "") ?? "";
    }

    private static float WidthOf(Component part)
    {
        List<Bounds> boxes =
            [.. part.GetComponentsBelow<SpriteRenderer>().Where(shown => shown.Sprite != null).Select(shown => shown.Bounds)];
        return boxes.Count == 0 ? 0 : boxes.Max(box => box.Max.X) - boxes.Min(box => box.Min.X);
    }

    /// <summary>Things that are worn in the same way.</summary>
    /// <param name="Words">Words in the names of their pictures.</param>
    /// <param name="Places">The tags of the sockets that hold them.</param>
    /// <param name="Narrowest">The least width that fits, in widths of a head.</param>
    /// <param name="Widest">The greatest width that fits, in widths of a head.</param>
    private sealed record WearableKind(string[] Words, SocketTag?[] Places, float Narrowest, float Widest);
}
