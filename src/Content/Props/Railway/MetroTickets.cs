using Content.Castle;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>
/// Toy tickets for the metro. They only look different from the tickets of the fair, and so the rides of the fair take them as well.
/// </summary>
public static class MetroTickets
{
    public static readonly ToyKind Green = FairTickets.Crown with { Look = TicketGreen };
    public static readonly ToyKind Blue = Green with { Look = TicketBlue };
    public static readonly ToyKind Pink = Green with { Look = TicketPink };

    /// <summary>The ticket that a ticket machine prints.</summary>
    internal static readonly Asset<GameObject> Template = Green.Template("Metro ticket");
}
