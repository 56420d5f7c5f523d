using Content.Household;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>The camp fire with its seats, its firewood, and marshmallows to roast.</summary>
internal static class CampsiteFire
{
    private const float STUMP_SEAT_Y = -84;

    private static readonly Asset<GameObject> _stick =
        Toy.Template("Stick with marshmallow", () => CampFires.NewMarshmallow(pointsLeft: false));

    private static readonly Asset<GameObject> _log = Fireplaces.Log.Template("Log for the camp");

    public static void AddFireplace(this Stage room)
    {
        room.AddStoneFire(1550, 742);
        AddLogSeat(room, 1310, 640);

        // To the right of the fire sits somebody who tells a story, and further left a stump is free.
        Piece storytellersStump = room.AddStump(1760, 660);
        storytellersStump.AddChair(0, STUMP_SEAT_Y)
            .AddPerson(CampsitePeople.Storyteller).Holds(CampFires.NewMarshmallow(pointsLeft: true), Side.Right);
        Piece freeStump = room.AddStump(1100, 676);
        freeStump.AddShelf(left: -46, right: 46, y: STUMP_SEAT_Y).AddToy(CampsiteTents.NewMat(MatBlue));
        freeStump.AddSeat(0, STUMP_SEAT_Y);

        Piece bag = room.AddFurniture("Bag of marshmallows", 1396, 740, shadowRadius: 30).Layers(MarshmallowBag);
        bag.Dispenses(_stick).Wobbles().Sounds(Sounds.Tap.Rustle);

        Piece pile = room.AddFurniture("Wood pile", 1890, 724, shadowRadius: 84).Scaled(0.8f).Layers(WoodPile);
        pile.AddShelf(left: -44, right: 44, y: -126).MadeOf(Grounds.Wood);
        pile.Dispenses(_log).Wobbles().Sounds(Sounds.Tap.Wood);
    }

    /// <summary>Adds a log on which two children sit, one with cocoa and one with a marshmallow.</summary>
    private static void AddLogSeat(Stage room, float x, float y)
    {
        const float LOG_SEAT_Y = -78;

        Piece log = room.AddFurniture("Log seat", x, y, shadowRadius: 140).Layers(LogSeat);
        log.TouchArea(0, -30, width: 290, height: 70).WobblesWhenPressed(Sounds.Tap.Wood);
        log.AddShelf(left: -120, right: 120, y: LOG_SEAT_Y);
        log.AddSeat(-68, LOG_SEAT_Y).AddPerson(CampsitePeople.CocoaDrinker)
            .Holds(Toy.FromPicture(MugBlue, Stuff.Glass).Holds(Cooking.Drinks.Cocoa), Side.Right);
        log.AddSeat(68, LOG_SEAT_Y).AddPerson(CampsitePeople.Roaster).Holds(CampFires.NewMarshmallow(pointsLeft: false));
    }

    private static Piece AddStump(this Stage room, float x, float y) => room.AddFurniture("Stump", x, y, shadowRadius: 62).Layers(Stump);
}
