using Content.Castle;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>Tickets for the metro. The rides of the fair take them, too.</summary>
public static class MetroTickets
{
    public static readonly ToyKind Green = FairTickets.Crown with { Look = TicketGreen };
    public static readonly ToyKind Blue = Green with { Look = TicketBlue };
    public static readonly ToyKind Pink = Green with { Look = TicketPink };

    /// <summary>The ticket that the machine prints.</summary>
    internal static readonly Asset<GameObject> Template = Green.Template("Metro ticket");
}
