namespace Content;

/// <summary>The banknotes of the game, which go into slots of their own.</summary>
public static class Banknotes
{
    private const float SCALE_IN_SLOT = 0.6f;
    private const float SECONDS_TO_COME_BACK = 6;

    /// <summary>The tag of slots for banknotes. Coins go in there as well.</summary>
    public static readonly Asset<SocketTag> Slot = SocketTagValues.DefineTag("BANKNOTE");

    public static readonly ToyKind Green = new(Pictures.Shop.Banknote, Stuff.Paper)
    {
        SetUp = toy => toy.ComesBackAfter(SECONDS_TO_COME_BACK).FitsIntoNoteSlots(),
    };
    public static readonly ToyKind Pink = Green with { Look = Pictures.Station.BanknotePink };
    public static readonly ToyKind Blue = Green with { Look = Pictures.Station.BanknoteBlue };

    internal static Toy FitsIntoNoteSlots(this Toy money) => money.FitsInto(new SocketHandlerTagData(Slot)
        .With(Effect.Scale, SCALE_IN_SLOT, SCALE_IN_SLOT)
        .With(Effect.ColliderSize, 1.3f, 1.1f)); // units: large enough for a finger to get the money out again
}
