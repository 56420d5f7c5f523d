using Content.Animals;
using Content.Pirates;

namespace Content.Games;

/// <summary>
/// Balls, which bounce. Pets fetch them. Large balls score in basketball hoops and other goals. People throw small ones to each other, and
/// play with them with bats and rackets.
/// </summary>
public static class Balls
{
    public static readonly ToyKind SoccerBall = LargeBall(Icons.SoccerBall, 56, Sounds.Playground.Kick);
    public static readonly ToyKind Basketball = LargeBall(Icons.Basketball, 56);
    public static readonly ToyKind Volleyball = LargeBall(Icons.Volleyball, 52);
    public static readonly ToyKind Softball = LargeBall(Icons.Softball, 44);
    public static readonly ToyKind BeachBall = LargeBall(Pictures.Harbour.BeachBall);

    public static readonly ToyKind PingPongBall = new(Pictures.Arcade.PingPongBall, Stuff.Ball)
    {
        SetUp = toy => toy.Bouncy().FitsIntoCannon().Thrown().Fetched().Tapped.Hops(height: 60),
    };
    public static readonly ToyKind FoamBall = PingPongBall with { Look = Pictures.Arcade.SoftBall };
    public static readonly ToyKind Shuttlecock = new(Pictures.Arcade.Shuttlecock, Stuff.Plastic) { SetUp = toy => toy.Thrown() };

    /// <summary>Tells games which toys can be thrown.</summary>
    internal static readonly Asset<KeyTag> Kind = Tags.DefineKind("Ball");

    private const float SCALE_IN_MOUTH = 0.7f; // of a large ball that a pet carries

    private static readonly Asset<SocketTag> _racket = SocketTagValues.DefineTag("RACKET");

    /// <summary>Makes a toy a ball that two people can throw to each other, and that fits onto bats and rackets.</summary>
    public static Toy Thrown(this Toy ball) => ball.OfKind(Kind).FitsInto(_racket);

    /// <summary>Adds the strings of a racket, or the rubber of a bat, which take a ball. The position is that of the ball's foot.</summary>
    internal static Holder AddStrings(this Toy racket, float y, float width, float height) =>
        new Holder(racket.Root.AddGroup("Strings", 0, y), Board.Box(0, 0, width, height), _racket).ReceivesWithSound(Sounds.Handling.Snap);

    /// <summary>Adds the part of a table's top on which a ball can be put, so that a game begins.</summary>
    /// <param name="top">The middle of that part.</param>
    /// <param name="reach">How far above the top a ball may be let go.</param>
    internal static Holder AddCourt(this Piece top, float width, float reach) =>
        new Holder(top.AddGroup("Court"), Board.Box(0, -reach / 2, width, reach), _racket)
            .Snapping(Snap.InsideCollider, Snap.BaseToSocket).Capacity(SocketBase.UNLIMITED).RequiresExactAim();

    private static ToyKind LargeBall(Picture look, float height = 0, params SoundAsset[] says) =>
        new(look, Stuff.Ball, height, says)
        {
            SetUp = toy => toy.Bouncy().FitsIntoCannon().Scores().Fetched(SCALE_IN_MOUTH).Tapped.Hops(height: 90),
        };
}
