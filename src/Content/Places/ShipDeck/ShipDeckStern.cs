using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>The upper deck at the stern, and the steps that lead up to it.</summary>
internal static class ShipDeckStern
{
    private const float STEPS = 724;

    /// <summary>Gives what people stand on up there.</summary>
    public static Surface AddStern(this Stage room)
    {
        room.AddSteps();
        return room.Stand("Upper deck", 0, ShipDeck.UPPER_DECK + 176).Shelf(0, ShipDeck.UPPER_DECK_END, -176).MadeOf(Grounds.Wood);
    }

    private static void AddSteps(this Stage room)
    {
        const float WIDTH = 34, HEIGHT = 39, LEFT = -84;
        const int COUNT = 5;

        Piece steps = room.Stand("Steps", STEPS, Board.FLOOR_LINE, shadow: 88);
        steps.Put(SternSteps).Answers(Sounds.Tap.Wood);
        for (int i = 0; i < COUNT; i++)
            steps.Shelf(LEFT + i * WIDTH, LEFT + (i + 1) * WIDTH, (i - COUNT) * HEIGHT + 19).MadeOf(Grounds.Wood);
        steps.Put(SternStepsRail);
    }
}
