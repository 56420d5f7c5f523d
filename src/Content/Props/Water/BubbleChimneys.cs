using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>Large bubbles rise from it, one after the other. Who or what is put into one rides along until it pops.</summary>
public static class BubbleChimneys
{
    private const string LAUNCHER = "Bubble launcher";
    private const string BUBBLE = "Bubble launcher/Bubble";
    private const string POP = "Bubble launcher/Pop";
    private const float RADIUS = 68;

    private static readonly Puff _pop =
        new("Bubble pop", new(BubblePop1, BubblePop2, BubblePop3) { Count = 1, Size = 1.5f, Speed = 0, Seconds = 0.4f });

    private static readonly Fitting _launching = Fitting.AtEachVisit<CorvelleFirstBubbleLauncher>(LAUNCHER, (launcher, props) =>
    {
        launcher.bubble = props.Find<Transform>(BUBBLE);
        launcher.psEntity = props.Find<ParticleSystemEntity>(POP);
        launcher.popSound = Sounds.Tap.Pop;
        launcher.launchForce = 0.03f;
        launcher.randomLaunchForce = 0.01f;
        launcher.risingForce = 0.01f;
        launcher.ceiling = 6.7f; // the whole bubble is still in the picture
    });

    public static void AddBubbleChimney(this Stage room, float x, float y)
    {
        Piece chimney = room.Stand("Bubble chimney", x, y, shadow: 66);
        Piece bubble = chimney.Thing("Launcher", 0, -92).FindableAs(LAUNCHER).Thing("Bubble").FindableAs(BUBBLE);
        bubble.Put(BubbleBack).TouchArea(0, 0, 2 * RADIUS, 2 * RADIUS);
        new Holder(bubble.Thing("Inside"), Board.Box(0, 0, 2.2f * RADIUS, 2.2f * RADIUS), [SocketTagValues.SHELF, .. Tags.Sitting]).TakesByPivot()
            .Snapping(Snap.AlignToSocket, Snap.AlignToSocket).Sounding(Sounds.Water.Bubbles).AroundItsMiddle();
        Piece glass = bubble.Put(BubbleFront);
        glass.Renderer.SortingOrder = 3;
        _pop.AddTo(bubble.Thing("Pop").FindableAs(POP));

        chimney.Put(BubbleChimney).Answers(Sounds.Water.Bubbles);
        chimney.Always().Streams(Puff.Bubbles, 0, -96, perSecond: 0.5f);
    }

    private static void AroundItsMiddle(this Holder inside)
    {
        inside.Socket.receiveData.percentX = 0.5f;
        inside.Socket.receiveData.percentY = 0.5f;
    }
}
