using Content.Toys;
using static Content.Pictures.Home;
using static Content.Pictures.Playground;

namespace Content.Shops;

/// <summary>A stand with balloons tied to it, which fly off once they are untied.</summary>
public static class BalloonStands
{
    public static void AddBalloonStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Balloon stand", x, y, shadow: 100);
        stand.Tie(-92, -14).Take(Balloons.NewHeliumBalloon(Balloons.SUNNY, BalloonStar));
        stand.Tie(-8, 16).Take(Balloons.NewHeliumBalloon(Balloons.TEAL, BalloonRound));
        stand.Tie(-50, 0).Take(Balloons.NewHeliumBalloon(Balloons.ROSE, BalloonHeart));
        stand.Layers(BalloonStand).TouchArea(0, -105, 190, 210).Pressed().Wobbles()
            .Sounds(Sounds.Toy.Inflate).Puffs(Puff.Bubbles, 66, -180);
    }

    private static Holder Tie(this Piece stand, float x, float lean)
    {
        Piece knot = stand.Thing("Tie", x + lean * 3, -390).Turned(lean);
        return new Holder(knot, Board.Box(0, -20, 70, 150), SocketTagValues.SHELF);
    }
}
