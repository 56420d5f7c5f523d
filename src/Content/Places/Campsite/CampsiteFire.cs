using Content.Household;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>Everybody sits round the fire, with marshmallows to roast.</summary>
internal static class CampsiteFire
{
    private static readonly Asset<GameObject> _stick =
        Toy.Template("Stick with marshmallow", () => CampFires.NewMarshmallow(pointsLeft: false));

    public static void AddFireplace(this Stage room)
    {
        room.AddStoneFire(1550, 742);

        Piece log = room.Stand("Log seat", 1310, 640, shadow: 140).Layers(LogSeat);
        log.TouchArea(0, -30, 290, 70).Answers(Sounds.Tap.Wood);
        log.Shelf(-120, 120, -78);
        log.Seat(-68, -78).Person(CampsitePeople.Cuddler).Holds(Toy.Loose(MugBlue, Stuff.Glass).Holds(Cooking.Drinks.Cocoa), Side.Right);
        log.Seat(68, -78).Person(CampsitePeople.Roaster).Holds(CampFires.NewMarshmallow(pointsLeft: false));

        Piece stump = room.Stand("Stump", 1760, 660, shadow: 62).Layers(StumpRed);
        stump.Chair(0, -84).Person(CampsitePeople.Storyteller).Holds(CampFires.NewMarshmallow(pointsLeft: true), Side.Right);

        room.Stand("Blue stump", 1100, 676, shadow: 62).Layers(StumpBlue).Chair(0, -84);

        Piece bag = room.Stand("Bag of marshmallows", 1396, 740, shadow: 30).Layers(MarshmallowBag);
        bag.Dispenses(_stick).Wobbles().Sounds(Sounds.Tap.Rustle);
        room.Stand("Wood pile", 1890, 724, shadow: 84).Scaled(0.8f).Layers(WoodPile).Answers(Sounds.Tap.Wood);
    }
}
