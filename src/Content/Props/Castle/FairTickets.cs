using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>
/// Tickets for the fair. A ride that is given a ticket starts, and a prize booth hands out a prize. Every ticket is good for every ride,
/// whatever its picture shows.
/// </summary>
public static class FairTickets
{
    private static readonly Asset<SocketTag> _ticket = SocketTagValues.DefineTag("FAIR_TICKET");

    public static readonly ToyKind Crown = new(TicketCarousel, Stuff.Paper) { SetUp = toy => toy.Admits().Tapped.Spins() };

    // These have the same habits as the first ticket.
    public static readonly ToyKind Star = Crown with { Look = TicketWheel };
    public static readonly ToyKind Heart = Crown with { Look = TicketSlide };

    /// <summary>The tickets that a booth hands out.</summary>
    internal static readonly Asset<GameObject>[] Templates =
        [Crown.Template("Fair ticket crown"), Star.Template("Fair ticket star"), Heart.Template("Fair ticket heart")];

    /// <summary>Makes a toy count as a ticket.</summary>
    /// <returns>The toy.</returns>
    public static Toy Admits(this Toy toy) => toy.FitsInto(_ticket);

    /// <summary>Lets a post swallow tickets that are let go on it.</summary>
    /// <param name="y">The lower edge of the area that takes tickets, in pixels from the post's foot.</param>
    /// <returns>The moment at which the post gets a ticket.</returns>
    internal static Moment TakesTickets(this Piece post, float y = -50) =>
        post.AddBin(0, y, width: 130).TakesOnly(_ticket).GivenByFinger.Sounds(Sounds.Vending.Ticket).Puffs(Puff.Confetti, 0, -110);
}
