using Content.Toys;
using static Content.Pictures.Home;
using static Content.Pictures.Playground;

namespace Content.Shops;

/// <summary>A stand with three helium balloons. A finger can take them off, and they fly away when it lets go.</summary>
public static class BalloonStands
{
    private const float TIE_Y = -390;
    private const float SHIFT_PER_DEGREE = 3; // pixels by which a balloon is further to the side for each degree that it leans

    public static void AddBalloonStand(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Balloon stand", x, y, shadowRadius: 100);

        // The middle balloon is drawn in front of the other two.
        stand.AddTie(-92, angle: -14).AddToy(Balloons.NewHeliumBalloon(Balloons.SUNNY, BalloonStar));
        stand.AddTie(-8, angle: 16).AddToy(Balloons.NewHeliumBalloon(Balloons.TEAL, BalloonRound));
        stand.AddTie(-50, angle: 0).AddToy(Balloons.NewHeliumBalloon(Balloons.ROSE, BalloonHeart));
        stand.Layers(BalloonStand).TouchArea(0, -105, width: 190, height: 210).Pressed().Wobbles()
            .Sounds(Sounds.Toy.Inflate).Puffs(Puff.Bubbles, 66, -180); // out of the pump
    }

    /// <summary>Adds a spot to which a balloon is tied.</summary>
    /// <param name="x">The x of the lower end of the balloon's string.</param>
    /// <param name="angle">Degrees by which the balloon leans to the right.</param>
    private static Holder AddTie(this Piece stand, float x, float angle)
    {
        Piece tie = stand.AddGroup("Tie", x + angle * SHIFT_PER_DEGREE, TIE_Y).Turned(angle);
        return new Holder(tie, Board.Box(0, -20, width: 70, height: 150), SocketTagValues.SHELF); // a tag that all toys have
    }
}
