namespace Content.Ways;

/// <summary>The space right above a place, such as an attic. One button moves the view up there, and another one brings it back.</summary>
public static class Lofts
{
    /// <param name="x">
    /// The middle of the view, above as well as below. The button that leads up fades in when the child's view comes here.
    /// </param>
    /// <param name="up">The position of the button that leads up.</param>
    /// <param name="down">The position of the button that leads down.</param>
    public static void AddWayToLoft(this Backdrop scenery, float x, (float X, float Y) up, (float X, float Y) down)
    {
        RoomVerticalSlider slider = scenery.AddGroup("Way to the loft").Add<RoomVerticalSlider>();
        Vector2 below = scenery.Location.Point(x, Board.HEIGHT / 2);
        Vector2 above = scenery.Location.Point(x, -Board.HEIGHT / 2);
        slider.originalX = below.X;
        slider.originalY = below.Y;
        slider.gotoX = above.X;
        slider.goToY = above.Y;
        slider.position = RoomVerticalSlider.Position.Center;
        slider.xTrigger = below.X;
        slider.upButton = scenery.AddButton(Pictures.Ui.ButtonUp, up.X, up.Y);
        slider.downButton = scenery.AddButton(Pictures.Ui.ButtonDown, down.X, down.Y);
    }

    private static GameObject AddButton(this Backdrop scenery, Picture look, float x, float y)
    {
        Piece button = scenery.AddGroup(look.Value.Name, x, y).Glowing();
        button.Put(look).Tinted(Color.White.WithAlpha(0)); // the slider fades it in
        button.TouchArea(0, 0, width: 110, height: 110).Tapped().PlaysTravelSound();
        return button.GameObject;
    }
}
