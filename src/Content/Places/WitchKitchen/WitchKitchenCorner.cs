using Content.Household;
using static Content.Pictures.WitchKitchen;

namespace Content;

/// <summary>
/// The right part of the witch's kitchen: a table with glass tubes in which a potion bubbles, an armchair to read in, and a window.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the kitchen; those of parts count from the foot of their prop.</remarks>
internal static class WitchKitchenCorner
{
    public const float WINDOW_X = 3306;
    public const float WINDOW_Y = 236;

    public static void AddWitchCorner(this Stage room)
    {
        room.AddGroup("Window", WINDOW_X, WINDOW_Y).WithWindowFrame(WindowFrame).AddShelf(left: -112, right: 106, y: 94);
        room.AddTubes(3292, 614);
        room.AddRug(Rug, 3640, 684);
        room.AddReadingChair(3640, 612).AddPerson(WitchKitchenPeople.Ottoline).Holds(Reading.OpenBook);
        room.AddToadstool(ToadstoolRed, 3070, 700);
        room.AddToadstool(ToadstoolBlue, 3496, 716).AddPerson(WitchKitchenPeople.Pim);
    }

    /// <summary>Adds a table with glass tubes. At a touch, the potion in them boils for a while.</summary>
    private static void AddTubes(this Stage room, float x, float y)
    {
        const float BOILING_SECONDS = 4;

        Piece table = room.AddFurniture("Table", x, y, shadowRadius: 190).Layers(Table).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = table.AddShelf(left: -180, right: 180, y: -102).MadeOf(Grounds.Wood);

        Piece tubes = table.AddGroup("Tubes", -40, -102).Layers(Tubes);
        Piece still = tubes.Put(TubesBubbles1);
        Piece bubbling = tubes.Put(TubesBubbles1); // a picture of its own, since an animation may stop at any of its frames
        Switch boiling = tubes.AddSwitch().Hides(still).Shows(bubbling)
            .Animates(bubbling, secondsEach: 0.18f, TubesBubbles1, TubesBubbles2, TubesBubbles3)
            .Loops(Sounds.Water.Boiling).Streams(Puff.Bubbles, 40, -180);
        boiling.TurnsOffAfter(BOILING_SECONDS).Sounds(Sounds.Kitchen.Ding).Puffs(Puff.Sparkles, 40, -180);
        tubes.AtNight().Shows(tubes.AddLight(-97, -30, size: 0.5f)).Shows(tubes.AddRoomLight(amount: 0.4f));
        tubes.Glowing(amount: 0.5f).Pressed().Wobbles().TurnsOn(boiling).Sounds(Sounds.Tap.Glass);
        top.AddCheese(126);
    }

    private static Holder AddReadingChair(this Stage room, float x, float y)
    {
        Piece chair = room.AddFurniture("Armchair", x, y, shadowRadius: 110).Layers(ArmchairBack);
        Holder seat = chair.AddChair(0, -86);
        chair.Layers(ArmchairFront).WobblesWhenPressed(Sounds.Tap.Cushion);
        return seat;
    }

    private static Holder AddToadstool(this Stage room, Picture look, float x, float y) =>
        room.AddFurniture("Toadstool", x, y, shadowRadius: 50).Layers(look).WobblesWhenPressed(Sounds.Tap.Boing)
            .AddChair(0, -78, width: 110);
}
