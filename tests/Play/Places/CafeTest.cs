using Content;
using Framework.Extensions;

namespace Play;

/// <summary>A test of a machine in the café, which makes something of ingredients from the shelves.</summary>
public abstract class CafeTest() : PlaceTest(Cafe.Definition)
{
    /// <summary>Finds a thing that is always there: as soon as it is taken, another of its kind takes its place.</summary>
    /// <param name="name">The beginning of its name.</param>
    protected static Draggable Supply(string name) =>
        All<ConstantSimpleSpawner>().Select(place => place.GetComponentBelow<Draggable>())
            .First(item => item?.Name.StartsWith(name) == true)!;
}
