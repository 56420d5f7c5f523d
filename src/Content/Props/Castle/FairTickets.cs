using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>Tickets of the fair. A ride starts for whoever gives it one.</summary>
public static class FairTickets
{
    private static readonly Asset<SocketTag> _admits = SocketTagValues.DefineTag("FAIR_TICKET");

    /// <summary>For a roll that never ends.</summary>
    internal static readonly Asset<GameObject>[] Templates =
        [Template("crown", TicketCarousel), Template("star", TicketWheel), Template("heart", TicketSlide)];

    public static Toy New(Picture look)
    {
        Toy ticket = Toy.Loose(look, Stuff.Paper).Tagged(_admits);
        ticket.Tapped.Spins();
        return ticket;
    }

    /// <summary>It swallows a ticket that is let go up to 150 pixels above that height; gives that moment.</summary>
    internal static Moment TakesTickets(this Piece post, float y = -50) =>
        post.Bin(0, y, width: 130).Taking(_admits).Given.Sounds(Sounds.Vending.Ticket).Puffs(Puff.Confetti, 0, -110);

    private static Asset<GameObject> Template(string name, Picture look) => Toy.Template($"Fair ticket {name}", () => New(look));
}
