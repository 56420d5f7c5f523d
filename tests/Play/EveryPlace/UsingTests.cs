using Content;

namespace Play;

/// <summary>
/// Tests that a toy which looks like those of a <see cref="ToyKind"/> can do all that they can. It may not if a place builds it in its own
/// way.
/// </summary>
public class UsingTests : PlaceTest
{
    /// <summary>What the toys of each kind can do. Several kinds may have the same name and look.</summary>
    private static readonly ILookup<(string Name, string Look), HashSet<string>> _powersOfKinds =
        MakeOneOfEachKind().ToLookup(KeyOf, PowersOf);

    [Theory, MemberData(nameof(EveryPlace))]
    public void A_toy_can_do_what_its_kind_can(string name)
    {
        Enter(name);

        AssertNone(All<Draggable>(includeInactive: true).Where(CanDoLessThanItsKind)
            .Select(toy => $"{toy.Name} can do less than its kind. Let the place make it from the ToyKind that has this look."));
    }

    private static IEnumerable<Draggable> MakeOneOfEachKind() =>
        DeclaredObjects.FindAll<ToyKind>(typeof(ToyKind).Assembly)
            .Select((kind, i) => kind.Template($"Kind {i}").Value.GetRequiredComponent<Draggable>());

    private static bool CanDoLessThanItsKind(Draggable toy)
    {
        HashSet<string>[] kinds = [.. _powersOfKinds[KeyOf(toy)]];
        if (kinds.Length == 0) return false;
        HashSet<string> powers = PowersOf(toy);
        return !kinds.Any(powers.IsSupersetOf);
    }

    /// <summary>
    /// Returns what toys of the same kind have in common: the name, which is that of the picture unless the toy was given one, and the
    /// look.
    /// </summary>
    private static (string, string) KeyOf(Draggable toy) => (toy.Name.Replace("(Clone)", ""), WearingTests.LookOf(toy));

    /// <summary>Returns the types of a toy's components, and the names of the sockets that it fits into.</summary>
    private static HashSet<string> PowersOf(Draggable toy) =>
    [
        .. toy.GetComponentsBelow<Component>(includeInactive: true).Select(part => part.GetType().Name),
        .. toy.GetRequiredComponent<DraggableSocketHandler>().tagData.Select(tag => tag.tag?.Name ?? ""),
    ];
}
