using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>
/// A chimney on the sea bed, from which large bubbles rise one after another. A person or thing that is put into a bubble rises with it
/// until it pops.
/// </summary>
public static class BubbleChimneys
{
    // The names by which the launcher finds its parts.
    private const string LAUNCHER = "Bubble launcher";
    private const string BUBBLE = "Bubble launcher/Bubble";
    private const string POP = "Bubble launcher/Pop";

    private const float BUBBLE_RADIUS = 68; // pixels
    private const float INSIDE_WIDTH = 2.2f * BUBBLE_RADIUS; // pixels: a thing may be let go a little beside the bubble

    // The sorting order of the bubble's front. The launcher puts a passenger behind this, and an empty socket in front of it.
    private const int GLASS_ORDER = 3;

    private static readonly Puff _pop =
        new("Bubble pop", new(BubblePop1, BubblePop2, BubblePop3) { Count = 1, Size = 1.5f, Speed = 0, Seconds = 0.4f });

    // Adds the component that launches the bubbles, at each visit. Nothing reads this field, since Fitting finds it by itself.
    private static readonly Fitting _launching = Fitting.AtEachVisit<CorvelleFirstBubbleLauncher>(LAUNCHER, (launcher, props) =>
    {
        launcher.bubble = props.Find<Transform>(BUBBLE);
        launcher.psEntity = props.Find<ParticleSystemEntity>(POP);
        launcher.popSound = Sounds.Tap.Pop;

        // Speeds are in units a frame.
        launcher.launchForce = 0.03f;
        launcher.randomLaunchForce = 0.01f;
        launcher.risingForce = 0.01f;

        launcher.ceiling = 6.7f; // units in the world: here, the whole bubble can still be seen
    });

    public static void AddBubbleChimney(this Stage room, float x, float y)
    {
        Piece chimney = room.AddFurniture("Bubble chimney", x, y, shadowRadius: 66);
        chimney.AddGroup("Launcher", 0, -92).FindableAs(LAUNCHER).AddBubble();
        chimney.Put(BubbleChimney).WobblesWhenPressed(Sounds.Water.Bubbles);
        chimney.Always().Streams(Puff.Bubbles, 0, -96, perSecond: 0.5f);
    }

    /// <summary>Adds the bubble: its back, the socket for the passenger, and its front.</summary>
    private static void AddBubble(this Piece launcher)
    {
        Piece bubble = launcher.AddGroup("Bubble").FindableAs(BUBBLE);
        bubble.Put(BubbleBack).TouchArea(0, 0, 2 * BUBBLE_RADIUS, 2 * BUBBLE_RADIUS);

        // People and pets sit in the bubble. Toys that fit on shelves rise in it, too.
        Holder inside = new Holder(
            bubble.AddGroup("Inside"), Board.Box(0, 0, INSIDE_WIDTH, INSIDE_WIDTH), [SocketTagValues.SHELF, .. Tags.Sitting]);
        inside.RequiresExactAim().Snapping(Snap.AlignToSocket, Snap.AlignToSocket).ReceivesWithSound(Sounds.Water.Bubbles);

        // The middle of a thing, and not its foot, comes to the middle of the bubble.
        inside.Socket.receiveData.percentX = 0.5f;
        inside.Socket.receiveData.percentY = 0.5f;

        Piece glass = bubble.Put(BubbleFront);
        glass.Renderer.SortingOrder = GLASS_ORDER;
        _pop.AddTo(bubble.AddGroup("Pop").FindableAs(POP));
    }
}
