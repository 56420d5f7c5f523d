using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>Tickets of the fair. A ride starts for whoever puts one into the post beside it.</summary>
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

    /// <summary>It swallows a ticket; gives that moment.</summary>
    internal static Moment TakesTickets(this Piece post) =>
        post.Bin(0, -50, width: 130).Taking(_admits).Given.Sounds(Sounds.Vending.Ticket).Puffs(Puff.Confetti, 0, -110);

    private static Asset<GameObject> Template(string name, Picture look) => Toy.Template($"Fair ticket {name}", () => New(look));
}
