using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>
/// A basketball hoop on a post, and goals of every other kind. A ball that is let go over one of them is cheered, and falls on.
/// </summary>
public static class BasketballHoops
{
    private static readonly Asset<SocketTag> _goal = SocketTagValues.DefineTag("HOOP");

    public static void AddBasketballHoop(this Stage room, float x, float y)
    {
        Piece post = room.AddFurniture("Hoop", x, y, shadowRadius: 60).Layers(BasketballHoopBack).AddSnowCap(left: -84, right: 84, y: -454);
        post.AddGoal("Ring", 0, -296, Board.Box(0, -60, width: 170, height: 190));
        post.Layers(BasketballHoopFront).TouchArea(0, -356, width: 184, height: 200).WobblesWhenPressed(Sounds.Tap.Rattle);
        post.AddTouchStrip(0, -128, height: 256).Pressed().Wobbles(post).Sounds(Sounds.Tap.Metal);
    }

    /// <summary>Adds a box in which a ball that <see cref="Scores"/> is cheered.</summary>
    /// <param name="box">The box, in units from the position.</param>
    internal static Holder AddGoal(this Piece furniture, string name, float x, float y, Rect box) =>
        new(furniture.AddGroup(name, x, y), box, _goal);

    /// <summary>Makes a ball score in every <see cref="AddGoal"/>.</summary>
    public static Toy Scores(this Toy ball)
    {
        ball.Stamps(_goal).Sounds(Sounds.Magic.Success).Puffs(Puff.Confetti, 0, -40);
        return ball;
    }
}
