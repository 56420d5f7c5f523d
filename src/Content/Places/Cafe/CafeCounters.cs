using Content.Cooking;
using Content.Toys;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>Counters of cake with icing on top, on which the machines stand, and shelves on the wall.</summary>
internal static class CafeCounters
{
    private const float FOOT = 602;
    private const float TOP = FOOT - 160;
    private const float TILE = 200;

    public static void AddCakeCounters(this Stage room)
    {
        room.AddCounter("Sweet counter", left: 760, tiles: 7, cupboards: new()
        {
            [2] = inside =>
            {
                inside.Toy(Beverages.Teapot, -40);
                inside.Toy(Foods.Cookie, 40);
            },
            [5] = inside =>
                inside.Toy(CuddlyToys.Chipmunk, 0),
        });
        room.AddCounter("Cook's counter", left: 2920, tiles: 7, cupboards: new()
        {
            [3] = inside =>
            {
                inside.Toy(Icons.MouseFace, Stuff.Plush, -36, high: 46).Says(Sounds.Animal.Mouse).Alive().Tapped.Hops(height: 20);
                inside.Toy(Foods.CheeseWedge, 36);
            },
        }, behind: counter => counter.StandingPlace(610, -122).Person(CafePeople.Paloma));
        room.AddCounter("Burger counter", left: 4800, tiles: 3, cupboards: new()
        {
            [1] = inside => inside.Toy(Foods.FrenchFries, 0),
        });
    }

    /// <summary>Adds what stands on a counter, by its foot. Each machine takes the lamps' light by itself.</summary>
    public static Piece OnCounter(this Stage room, string name, float x) => room.Thing(name, x, TOP).AtDepth(FOOT + 1);

    /// <summary>Adds a stretch of a counter's top, between the machines, by its middle: toys stand there.</summary>
    public static Surface CounterTop(this Stage room, float x, float width) =>
        room.OnCounter("Counter top", x).Shelf(-width / 2, width / 2, 0);

    public static Surface AddSugarShelf(this Stage room, float x, float y)
    {
        Piece shelf = room.Thing("Wall shelf", x, y);
        shelf.Put(Shelf).Answers(Sounds.Tap.Wood);
        return shelf.Shelf(-122, 122, -4);
    }

    /// <param name="cupboards">What is in those of its tiles that have biscuit doors.</param>
    /// <param name="behind">Adds who stands behind it.</param>
    private static void AddCounter(this Stage room, string name, float left, int tiles,
        Dictionary<int, Action<Surface>> cupboards, Action<Piece>? behind = null)
    {
        float half = tiles * TILE / 2;
        Piece counter = room.Stand(name, left + half, FOOT, shadow: half);
        behind?.Invoke(counter);

        counter.Put(CounterEndLeft, -half);
        for (int i = 0; i < tiles; i++) counter.Put(cupboards.ContainsKey(i) ? CounterNiche : Counter, Middle(i));
        counter.Put(CounterEndRight, half);
        counter.Answers(Sounds.Tap.Cushion);
        foreach ((int tile, Action<Surface> fill) in cupboards)
        {
            Piece cupboard = counter.Thing("Cupboard", Middle(tile));
            Piece inside = cupboard.Thing("Inside");
            fill(inside.Shelf(-78, 78, -24));
            Piece shut = cupboard.Put(CounterDoorsClosed);
            Piece ajar = cupboard.Thing("Open doors").Layers(CounterDoorsOpen);
            cupboard.Switch().FlippedBy(shut, ajar.Edge(-102, -58, 100), ajar.Edge(102, -58, 100))
                .Locked(shut).Opens(shut, ajar, DoorSounds.Cupboard).Shows(inside);
        }

        float Middle(int tile) => (tile + 0.5f) * TILE - half;
    }
}
