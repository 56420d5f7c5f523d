namespace Content;

/// <summary>Play money of paper. It goes into the slots for it.</summary>
public static class Banknotes
{
    private const float IN_A_SLOT = 0.6f; // of its size
    private const float GROWS_BACK_AFTER = 6; // seconds

    /// <summary>A slot is a socket with this tag. Coins go in there as well.</summary>
    public static readonly Asset<SocketTag> Slot = SocketTagValues.DefineTag("BANKNOTE");

    /// <summary>Spent, it grows back where it was first.</summary>
    public static readonly ToyKind Green = new(Pictures.Shop.Banknote, Stuff.Paper)
    {
        Powers = toy => toy.GrowsBackAfter(GROWS_BACK_AFTER).FitsIntoNoteSlots(),
    };
    public static readonly ToyKind Pink = Green with { Look = Pictures.Station.BanknotePink };
    public static readonly ToyKind Blue = Green with { Look = Pictures.Station.BanknoteBlue };

    internal static Toy FitsIntoNoteSlots(this Toy money) => money.Tagged(new SocketHandlerTagData(Slot)
        .With(Effect.Scale, IN_A_SLOT, IN_A_SLOT).With(Effect.ColliderSize, 1.3f, 1.1f)); // a finger gets it out again
}
