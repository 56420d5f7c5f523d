using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>A basketball hoop on a post. Its ring is one of the <see cref="Goals"/>.</summary>
public static class BasketballHoops
{
    public static void AddBasketballHoop(this Stage room, float x, float y)
    {
        Piece post = room.AddFurniture("Hoop", x, y, shadowRadius: 60).Layers(BasketballHoopBack);
        post.AddSnowOnEdge(left: -84, right: 84, y: -454);
        post.AddGoal("Ring", 0, -296, Board.Box(0, -60, width: 170, height: 190));
        post.Layers(BasketballHoopFront).TouchArea(0, -356, width: 184, height: 200).WobblesWhenPressed(Sounds.Tap.Rattle);
        post.AddTouchStrip(0, -128, height: 256).Pressed().Wobbles(post).Sounds(Sounds.Tap.Metal); // the post itself
    }
}
