using Content.Cooking;
using Content.Toys;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The counters on which the machines stand, which look like iced cake, and the shelves on the wall.</summary>
internal static class CafeCounters
{
    private const float FOOT_Y = 602;
    private const float TOP_Y = FOOT_Y - 160;
    private const float TILE_WIDTH = 200;

    public static void AddCakeCounters(this Stage room)
    {
        room.AddCounter("Sweet counter", left: 760, tiles: 7, cupboards: new()
        {
            [2] = inside =>
            {
                inside.AddToy(Beverages.Teapot, -40);
                inside.AddToy(Foods.Cookie, 40);
            },
            [5] = inside =>
                inside.AddToy(CuddlyToys.Chipmunk, 0),
        });
        room.AddCounter("Cook's counter", left: 2920, tiles: 7, cupboards: new()
        {
            [3] = inside =>
            {
                inside.AddToy(Icons.MouseFace, Stuff.Plush, -36, height: 46).SoundsWhenTapped(Sounds.Animal.Mouse)
                    .BehavesLikeAnimal().Tapped.Hops(height: 20);
                inside.AddToy(Foods.CheeseWedge, 36);
            },
        }, behind: counter => counter.AddStandingPlace(610, -122).AddPerson(CafePeople.Paloma));
        room.AddCounter("Burger counter", left: 4800, tiles: 3, cupboards: new()
        {
            [1] = inside => inside.AddToy(Foods.FrenchFries, 0),
        });
    }

    /// <summary>Adds a machine on a counter, by its foot. It is no part of the counter, so that lamps light it by itself.</summary>
    public static Piece OnCounter(this Stage room, string name, float x) => room.AddGroup(name, x, TOP_Y).DrawnAsIfAtY(FOOT_Y + 1);

    /// <summary>Adds a stretch of a counter's top on which toys stand, by its middle.</summary>
    public static Surface CounterTop(this Stage room, float x, float width) =>
        room.OnCounter("Counter top", x).AddShelf(left: -width / 2, right: width / 2, y: 0);

    public static Surface AddCafeShelf(this Stage room, float x, float y)
    {
        Piece shelf = room.AddGroup("Wall shelf", x, y);
        shelf.Put(Shelf).WobblesWhenPressed(Sounds.Tap.Wood);
        return shelf.AddShelf(left: -122, right: 122, y: -4);
    }

    /// <summary>Adds a counter of several tiles. Some of them are cupboards.</summary>
    /// <param name="cupboards">What fills each cupboard, by the number of its tile from the left, from 0.</param>
    /// <param name="behind">Adds whoever stands behind the counter.</param>
    private static void AddCounter(this Stage room, string name, float left, int tiles,
        Dictionary<int, Action<Surface>> cupboards, Action<Piece>? behind = null)
    {
        float halfWidth = tiles * TILE_WIDTH / 2;
        Piece counter = room.AddFurniture(name, left + halfWidth, FOOT_Y, shadowRadius: halfWidth);
        behind?.Invoke(counter);

        counter.Put(CounterEndLeft, -halfWidth);
        for (int tile = 0; tile < tiles; tile++)
            counter.Put(cupboards.ContainsKey(tile) ? CounterNiche : Counter, MiddleOf(tile));
        counter.Put(CounterEndRight, halfWidth);
        counter.WobblesWhenPressed(Sounds.Tap.Cushion);
        foreach ((int tile, Action<Surface> fill) in cupboards) AddCupboard(counter, MiddleOf(tile), fill);

        float MiddleOf(int tile) => (tile + 0.5f) * TILE_WIDTH - halfWidth;
    }

    /// <summary>Adds a cupboard to a tile of a counter. A touch opens and shuts its doors.</summary>
    private static void AddCupboard(Piece counter, float x, Action<Surface> fill)
    {
        Piece cupboard = counter.AddGroup("Cupboard", x);
        Piece inside = cupboard.AddGroup("Inside");
        fill(inside.AddShelf(left: -78, right: 78, y: -24));
        Piece shut = cupboard.Put(CounterDoorsClosed);
        Piece open = cupboard.AddGroup("Open doors").Layers(CounterDoorsOpen);
        cupboard.AddSwitch().FlippedBy(shut, open.AddTouchStrip(-102, -58, height: 100), open.AddTouchStrip(102, -58, height: 100))
            .OpenedByKey(shut).Opens(shut, open, DoorSounds.Cupboard).Shows(inside);
    }
}
