using Content.Household;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>Everybody sits round the fire, with marshmallows to roast.</summary>
internal static class CampsiteFire
{
    private const float SEAT = -84; // pixels above a stump's foot

    private static readonly Asset<GameObject> _stick =
        Toy.Template("Stick with marshmallow", () => CampFires.NewMarshmallow(pointsLeft: false));

    private static readonly Asset<GameObject> _log = Fireplaces.Log.Template("Log for the camp");

    public static void AddFireplace(this Stage room)
    {
        room.AddStoneFire(1550, 742);

        Piece log = room.Stand("Log seat", 1310, 640, shadow: 140).Layers(LogSeat);
        log.TouchArea(0, -30, 290, 70).Answers(Sounds.Tap.Wood);
        log.Shelf(-120, 120, -78);
        log.Seat(-68, -78).Person(CampsitePeople.Cuddler).Holds(Toy.Loose(MugBlue, Stuff.Glass).Holds(Cooking.Drinks.Cocoa), Side.Right);
        log.Seat(68, -78).Person(CampsitePeople.Roaster).Holds(CampFires.NewMarshmallow(pointsLeft: false));

        room.AddStump(1760, 660).Chair(0, SEAT)
            .Person(CampsitePeople.Storyteller).Holds(CampFires.NewMarshmallow(pointsLeft: true), Side.Right);

        Piece free = room.AddStump(1100, 676);
        free.Shelf(-46, 46, SEAT).Take(CampsiteTents.NewMat(MatBlue));
        free.Seat(0, SEAT);

        Piece bag = room.Stand("Bag of marshmallows", 1396, 740, shadow: 30).Layers(MarshmallowBag);
        bag.Dispenses(_stick).Wobbles().Sounds(Sounds.Tap.Rustle);
        Piece pile = room.Stand("Wood pile", 1890, 724, shadow: 84).Scaled(0.8f).Layers(WoodPile);
        pile.Shelf(-44, 44, -126).MadeOf(Grounds.Wood);
        pile.Dispenses(_log).Wobbles().Sounds(Sounds.Tap.Wood);
    }

    private static Piece AddStump(this Stage room, float x, float y) => room.Stand("Stump", x, y, shadow: 62).Layers(Stump);
}
