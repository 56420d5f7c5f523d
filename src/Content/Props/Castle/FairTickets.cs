using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>Tickets. A ride of the fair starts for whoever gives it one, and a prize booth gives a prize.</summary>
public static class FairTickets
{
    public static readonly ToyKind Crown = new(TicketCarousel, Stuff.Paper) { Powers = toy => toy.Admits().Tapped.Spins() };
    public static readonly ToyKind Star = Crown with { Look = TicketWheel };
    public static readonly ToyKind Heart = Crown with { Look = TicketSlide };

    /// <summary>For a roll that never ends.</summary>
    internal static readonly Asset<GameObject>[] Templates =
        [Crown.Template("Fair ticket crown"), Star.Template("Fair ticket star"), Heart.Template("Fair ticket heart")];

    private static readonly Asset<SocketTag> _admits = SocketTagValues.DefineTag("FAIR_TICKET");

    /// <summary>It is a ticket, too.</summary>
    public static Toy Admits(this Toy ticket) => ticket.Tagged(_admits);

    /// <summary>It swallows a ticket that is let go up to 150 pixels above that height; gives that moment.</summary>
    internal static Moment TakesTickets(this Piece post, float y = -50) =>
        post.Bin(0, y, width: 130).Taking(_admits).Given.Sounds(Sounds.Vending.Ticket).Puffs(Puff.Confetti, 0, -110);
}
