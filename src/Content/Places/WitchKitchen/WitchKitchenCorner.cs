using Content.Household;
using static Content.Pictures.WitchKitchen;

namespace Content;

/// <summary>Where it bubbles in glass tubes, and where one reads.</summary>
internal static class WitchKitchenCorner
{
    public const float WINDOW = 3306;

    public static void AddWitchCorner(this Stage room)
    {
        room.Thing("Window", WINDOW, 236).Pane(WindowFrame).Shelf(-112, 106, 94);
        room.AddTubes(3292, 614);
        room.Rug(Rug, 3640, 684);
        room.AddReadingChair(3640, 612).Person(WitchKitchenPeople.Ottoline).Holds(Reading.OpenBook);
        room.AddToadstool(ToadstoolRed, 3070, 700);
        room.AddToadstool(ToadstoolBlue, 3496, 716).Person(WitchKitchenPeople.Pim);
    }

    private static void AddTubes(this Stage room, float x, float y)
    {
        const float BUBBLES_FOR = 4; // seconds

        Piece table = room.Stand("Table", x, y, shadow: 190).Layers(Table).Answers(Sounds.Tap.Wood);
        Surface top = table.Shelf(-180, 180, -102).MadeOf(Grounds.Wood);

        Piece tubes = table.Thing("Tubes", -40, -102).Layers(Tubes);
        Piece still = tubes.Put(TubesBubbles1);
        Piece wild = tubes.Put(TubesBubbles1);
        Switch busy = tubes.Switch().Hides(still).Shows(wild).Flickers(wild, 0.18f, TubesBubbles1, TubesBubbles2, TubesBubbles3)
            .Loops(Sounds.Water.Boiling).Streams(Puff.Bubbles, 40, -180);
        busy.Lasts(BUBBLES_FOR).Sounds(Sounds.Kitchen.Ding).Puffs(Puff.Sparkles, 40, -180);
        tubes.AtNight().Shows(tubes.Light(-97, -30, size: 0.5f)).Shows(tubes.RoomLight(0.4f));
        tubes.Glowing(0.5f).Pressed().Wobbles().TurnsOn(busy).Sounds(Sounds.Tap.Glass);
        top.Cheese(126);
    }

    private static Holder AddReadingChair(this Stage room, float x, float y)
    {
        Piece chair = room.Stand("Armchair", x, y, shadow: 110).Layers(ArmchairBack);
        Holder seat = chair.Chair(0, -86);
        chair.Layers(ArmchairFront).Answers(Sounds.Tap.Cushion);
        return seat;
    }

    private static Holder AddToadstool(this Stage room, Picture look, float x, float y) =>
        room.Stand("Toadstool", x, y, shadow: 50).Layers(look).Answers(Sounds.Tap.Boing).Chair(0, -78, width: 110);
}
