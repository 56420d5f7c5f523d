using Content;
using Framework.Extensions;
using static SocketTagValues;

namespace Play;

public class WearingTests : PeopleTest
{
    /// <summary>For animals and dolls, for a soup, a puzzle or ice cream; and what is only called so.</summary>
    private static readonly string[] _notForPeople =
    [
        "farm/", "stable/", "fairy-house/sock", "witch-kitchen/thing", "harbour/boot", "puzzle-island/", "fairground/balloon",
        "cafe/cone", "castle-kitchen/cone", "Icons/heart-with-ribbon", "mountain/ski-stick", "sea-bed/starfish-wand",
    ];

    /// <summary>Words in the names of pictures, where such a thing is worn, and how wide it is there, in heads.</summary>
    private static (string[] Words, SocketTag?[] Places, float Narrowest, float Widest)[] Looks =>
    [
        (["hat", "cap", "helmet", "crown", "tiara", "headphones", "cone", "bandana"], [CHARACTER_HAT], 0.45f, 1.6f),
        (["ribbon", "bow", "ears", "curler"], [CHARACTER_HAT], 0.3f, 1.2f),
        (["hibiscus", "lotus", "starfish"], [CHARACTER_HAT], 0.2f, 0.6f),
        (["goggles", "mask", "glasses", "sunglasses", "eyepatch"], [CHARACTER_FACE], 0.7f, 1.1f),
        (["bandage"], [CHARACTER_FACE], 0.15f, 0.3f),
        (["scarf", "necklace", "pearls", "medal", "stethoscope", "whistle", "neck"], [CHARACTER_NECK], 0.15f, 0.7f),
        (["sock", "socks", "shoe", "shoes", "sneaker", "slipper", "sandal", "boot", "skate", "flipper", "flippers"],
            [CHARACTER_SHOE_LEFT, CHARACTER_SHOE_RIGHT], 0.2f, 0.6f),
        (["ski", "skis"], [CHARACTER_SHOE_LEFT, CHARACTER_SHOE_RIGHT], 0.8f, 1.4f),
        (["glove", "gloves", "mitten", "band", "wristband"], [CHARACTER_GLOVE_LEFT, CHARACTER_GLOVE_RIGHT], 0.15f, 0.5f),
        (["shirt", "tee", "pullover", "vest", "dress", "jeans", "trousers", "shorts", "coat", "raincoat"], [CHARACTER_OUTFIT], 0, 2),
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
        var kind = Array.Find(Looks, kind => kind.Words.Any(words.Contains));
        if (kind.Words is null || _notForPeople.Any(look.StartsWith)) return null;

        SocketHandlerBase handler = toy.GetRequiredComponent<SocketHandlerBase>();
        Socket? place = model.socketData.GetAllSockets()
            .FirstOrDefault(socket => socket!.HasTag(kind.Places) && handler.HasTag(socket.tags) is not null);
        handler.DiscardFromCurrentSocket(drop: false);
        toy.Transform.Angle = 0; // a sleeper had it on
        place?.HoldMe(toy.GameObject);
        Tick();
        if (place?.IsHoldingMe(toy.GameObject) != true) return $"{look} can't be worn.";

        float width = WidthOf(toy.Transform.GetChild(0)) / WidthOf(Part<SpriteRenderer>("Model/Head"));
        Object.DestroyNow(toy.GameObject);
        return width >= kind.Narrowest && width <= kind.Widest ? null : $"{look} is {width:0.00} heads wide.";
    }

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
}
