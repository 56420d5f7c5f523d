using static Content.Pictures.Playground;

namespace Content.Shops;

/// <summary>A stand with balloons tied to it.</summary>
public static class BalloonStands
{
    public static void AddBalloonStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Balloon stand", x, y, shadow: 100);
        stand.Tie(BalloonYellow, -92).Leaning(-14);
        stand.Tie(BalloonBlue, -8).Leaning(16);
        stand.Tie(BalloonPink, -50);
        stand.Layers(BalloonStand).TouchArea(0, -105, 190, 210).Pressed().Wobbles()
            .Sounds(Sounds.Toy.Inflate).Puffs(Puff.Bubbles, 66, -180);
    }

    private static Toy Tie(this Piece stand, Picture balloon, float x)
    {
        Toy tied = stand.Spot(x, -226, SocketTagValues.SHELF).Toy(balloon, Stuff.Ball).Says(Sounds.Toy.Squeak);
        tied.Tapped.Swings();
        return tied;
    }
}
