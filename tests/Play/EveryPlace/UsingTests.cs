using Content;
using Framework.Extensions;

namespace Play;

public class UsingTests : PlaceTest
{
    /// <summary>Parts of puzzles and of a potion, a ring to swim with, seeds, and brushes for one wall.</summary>
    private static readonly string[] _onlyCalledSo = ["puzzle-island/", "witch-kitchen/thing", "pool/swim-ring", "plants/seed", "studio/wall-brush"];

    /// <summary>Words in the names of pictures, and what a child does with such a thing.</summary>
    private static (string[] Words, string Promise, Predicate<Draggable> IsKept)[] Looks =>
    [
        (["cup", "mug", "goblet", "teacup", "teapot", "drink", "beverage"], "drunk", toy => toy.GetComponent<LiquidItem>() is not null),
        (["banana", "chestnut", "cookie", "cupcake", "doughnut", "honey", "lollipop", "mango", "popcorn", "pretzel", "sandwich"],
            "eaten", toy => toy.GetComponent<FoodItem>() is not null),
        (["beach", "soccer", "basketball", "softball", "volleyball"], "bounced", toy => toy.supportCollider.SharedMaterial is not null),
        (["brush", "comb", "pick", "sponge", "toothbrush", "wiping"], "held to anything",
            toy => toy.GetRequiredComponent<DraggableSocketHandler>().tagData.Any(tag => tag.hoverOnly)),
        (["camera", "drum", "guitar", "megaphone", "trumpet", "violin"], "heard",
            toy => !Resources.PathOf(toy.GetRequiredComponent<DataHolderAudio>().values[0])!.Contains("/tap/")),
        (["backpack", "basket"], "filled", toy => toy.GetComponentBelow<Socket>(includeInactive: true) is not null),
        (["locomotive", "yarn"], "rolled", toy => toy.GetComponent<DraggableSlideOnCollider>() is not null),
        (["teddy"], "sat down", toy => toy.GetRequiredComponent<DraggableSocketHandler>().HasTag(Tags.Sitting) is not null),
        (["coin"], "spent", toy => toy.GetRequiredComponent<DraggableSocketHandler>().tagData.Any(tag => tag.tag?.Name == "COIN")),
        (["candle", "flashlight", "torch"], "lit", toy => toy.GetComponentBelow<Lamplight>(includeInactive: true) is not null),
    ];

    [Theory, MemberData(nameof(EveryPlace))]
    public void A_toy_does_what_its_picture_promises(string name)
    {
        Enter(name);

        AssertNone(All<Draggable>(includeInactive: true).Select(FaultOf).OfType<string>().Distinct());
    }

    private static string? FaultOf(Draggable toy)
    {
        string look = WearingTests.LookOf(toy);
        string[] words = look.Split('/', '-');
        var kind = Array.Find(Looks, kind => kind.Words.Any(words.Contains));
        return kind.Words is null || kind.IsKept(toy) || _onlyCalledSo.Any(look.StartsWith) ? null : $"{look} can't be {kind.Promise}.";
    }
}
