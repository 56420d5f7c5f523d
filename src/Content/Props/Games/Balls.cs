using Content.Animals;
using Content.Pirates;

namespace Content.Games;

/// <summary>Balls, which bounce. Pets fetch them; people throw the small ones, and hit them with whatever has strings or rubber.</summary>
public static class Balls
{
    public static readonly ToyKind SoccerBall = Large(Icons.SoccerBall, 56, Sounds.Playground.Kick);
    public static readonly ToyKind Basketball = Large(Icons.Basketball, 56);
    public static readonly ToyKind Volleyball = Large(Icons.Volleyball, 52);
    public static readonly ToyKind Softball = Large(Icons.Softball, 44);
    public static readonly ToyKind BeachBall = Large(Pictures.Harbour.BeachBall);

    public static readonly ToyKind PingPongBall = new(Pictures.Arcade.PingPongBall, Stuff.Ball)
    {
        Powers = toy => toy.Bouncy().FitsIntoCannon().Thrown().Fetched().Tapped.Hops(height: 60),
    };
    public static readonly ToyKind SoftBall = PingPongBall with { Look = Pictures.Arcade.SoftBall };
    public static readonly ToyKind Shuttlecock = new(Pictures.Arcade.Shuttlecock, Stuff.Plastic) { Powers = toy => toy.Thrown() };

    internal static readonly Asset<KeyTag> Kind = Tags.DefineKind("Ball");

    private const float IN_TEETH = 0.7f; // of its size

    private static readonly Asset<SocketTag> _racket = SocketTagValues.DefineTag("RACKET");

    /// <summary>Two people can throw it to each other, and it lies on bats and rackets.</summary>
    public static Toy Thrown(this Toy ball) => ball.OfKind(Kind).Tagged(_racket);

    /// <summary>Adds where a ball lies on a bat or a racket, by the point that its foot snaps to.</summary>
    internal static Holder AddStrings(this Toy racket, float y, float width, float height) =>
        new Holder(racket.Root.Thing("Strings", 0, y), Board.Box(0, 0, width, height), _racket).Sounding(Sounds.Handle.Snap);

    /// <summary>Adds where a ball that is let go on a table's top comes into play, by the middle of that.</summary>
    internal static Holder AddCourt(this Piece top, float width, float reach) =>
        new Holder(top.Thing("Court"), Board.Box(0, -reach / 2, width, reach), _racket)
            .Snapping(Snap.InsideCollider, Snap.BaseToSocket).Capacity(SocketBase.UNLIMITED).TakesByPivot();

    private static ToyKind Large(Picture look, float height = 0, params SoundAsset[] says) =>
        new(look, Stuff.Ball, height, says)
        {
            Powers = toy => toy.Bouncy().FitsIntoCannon().Scores().Fetched(IN_TEETH).Tapped.Hops(height: 90),
        };
}
