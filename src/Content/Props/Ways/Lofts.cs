namespace Content.Ways;

/// <summary>What lies right above a place: a button takes the view up there, and another brings it back.</summary>
public static class Lofts
{
    /// <param name="x">The middle of both views. As soon as the lower one is there, the button that leads up fades in.</param>
    public static void AddWayToLoft(this Backdrop scenery, float x, (float X, float Y) up, (float X, float Y) down)
    {
        RoomVerticalSlider way = scenery.Thing("Way to the loft").Add<RoomVerticalSlider>();
        Vector2 below = scenery.Location.Point(x, Board.HEIGHT / 2);
        Vector2 above = scenery.Location.Point(x, -Board.HEIGHT / 2);
        way.originalX = below.X;
        way.originalY = below.Y;
        way.gotoX = above.X;
        way.goToY = above.Y;
        way.position = RoomVerticalSlider.Position.Center;
        way.xTrigger = below.X;
        way.upButton = scenery.AddButton(Pictures.Ui.ButtonUp, up.X, up.Y);
        way.downButton = scenery.AddButton(Pictures.Ui.ButtonDown, down.X, down.Y);
    }

    private static GameObject AddButton(this Backdrop scenery, Picture look, float x, float y)
    {
        Piece button = scenery.Thing(look.Value.Name, x, y).Glowing();
        button.Put(look).Tinted(Color.White.WithAlpha(0)); // it fades in
        button.TouchArea(0, 0, 110, 110).Tapped().Whooshes();
        return button.GameObject;
    }
}
