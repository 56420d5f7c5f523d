using Content;

namespace Play;

public class UsingTests : PlaceTest
{
    private static readonly ILookup<(string Name, string Look), HashSet<string>> _kinds = DeclaredObjects.FindAll<ToyKind>(typeof(ToyKind).Assembly)
        .Select((kind, i) => kind.Template($"Kind {i}").Value.GetRequiredComponent<Draggable>())
        .ToLookup(KeyOf, PowersOf);

    [Theory, MemberData(nameof(EveryPlace))]
    public void A_toy_can_do_what_its_kind_can(string name)
    {
        Enter(name);

        AssertNone(All<Draggable>(includeInactive: true)
            .Where(toy => _kinds[KeyOf(toy)] is var kinds && kinds.Any() && !kinds.Any(PowersOf(toy).IsSupersetOf))
            .Select(toy => $"{toy.Name} can do less than its kind. Lay out the ToyKind that looks so."));
    }

    /// <summary>A toy of one picture has its name, as long as nobody gave it another.</summary>
    private static (string, string) KeyOf(Draggable toy) => (toy.Name.Replace("(Clone)", ""), WearingTests.LookOf(toy));

    /// <summary>What it is made of, and where it fits in.</summary>
    private static HashSet<string> PowersOf(Draggable toy) =>
    [
        .. toy.GetComponentsBelow<Component>(includeInactive: true).Select(part => part.GetType().Name),
        .. toy.GetRequiredComponent<DraggableSocketHandler>().tagData.Select(tag => tag.tag?.Name ?? ""),
    ];
}
