using Content;

namespace Play;

public class UsingTests : PlaceTest
{
    // By the name of their picture, which is also the toy's as long as nobody gave it another.
    private static readonly ILookup<string, HashSet<string>> _kinds = Declared.In<ToyKind>(typeof(ToyKind).Assembly)
        .Select((kind, i) => kind.Template($"Kind {i}").Value.GetRequiredComponent<Draggable>())
        .ToLookup(toy => toy.Name, PowersOf);

    [Theory, MemberData(nameof(EveryPlace))]
    public void A_toy_can_do_what_its_kind_can(string name)
    {
        Enter(name);

        AssertNone(All<Draggable>(includeInactive: true)
            .Where(toy => _kinds[toy.Name.Replace("(Clone)", "")] is var kinds && kinds.Any() && !kinds.Any(PowersOf(toy).IsSupersetOf))
            .Select(toy => $"{toy.Name} can do less than its kind."));
    }

    /// <summary>What it is made of, and where it fits in.</summary>
    private static HashSet<string> PowersOf(Draggable toy) =>
    [
        .. toy.GetComponentsBelow<Component>(includeInactive: true).Select(part => part.GetType().Name),
        .. toy.GetRequiredComponent<DraggableSocketHandler>().tagData.Select(tag => tag.tag?.Name ?? ""),
    ];
}
