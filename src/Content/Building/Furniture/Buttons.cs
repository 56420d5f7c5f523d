namespace Content;

/// <summary>Buttons that sink at a press, by their pictures' pivot.</summary>
public static class Buttons
{
    private const float COMES_UP_AFTER = 0.3f; // seconds
    private const float TOUCHED = 68; // pixels: small hands miss what is drawn smaller

    /// <summary>Adds one that comes up again at once; gives its press.</summary>
    public static Moment Button(this Piece furniture, Picture up, Picture down, float x, float y)
    {
        Piece button = furniture.AddButton(up, x, y);
        return button.Pressed().Wobbles().Flashes(button.Put(down), COMES_UP_AFTER);
    }

    /// <summary>Adds one that is down for as long as a finger stays on it, and turns the switch on meanwhile.</summary>
    public static Piece HeldButton(this Piece furniture, Picture up, Picture down, float x, float y, Switch meanwhile)
    {
        Piece button = furniture.AddButton(up, x, y).KeepsTheFinger(meanwhile);
        Piece pressed = button.Put(down).Hidden();
        button.Pressed().Shows(pressed);
        button.Released().Hides(pressed);
        return button;
    }

    /// <summary>Adds one that stays down, and sleeps, while the switch is on; gives its press.</summary>
    public static Moment Button(this Switch machine, Picture up, Picture down, float x, float y)
    {
        Piece button = machine.Owner.AddButton(up, x, y);
        Moment press = button.Pressed().Wobbles();
        Clickable touch = button.Clickable;
        touch.IsEnabled = !machine.StartsOn;
        machine.Shows(button.Put(down)).TurnedOn.Event.WireSet(() => touch.IsEnabled, false);
        machine.TurnedOff.Event.WireSet(() => touch.IsEnabled, true);
        return press;
    }

    /// <summary>Adds one with a round touch area, for a component that asks for that; gives its press.</summary>
    public static Moment RoundButton(this Piece machine, Picture up, Picture down, float x, float y)
    {
        Piece button = machine.Thing(up.Value.Name, x, y).Layers(up).TouchDisc(Board.Pixels(up.DrawnArea.Width));
        return button.Pressed().Wobbles().Flashes(button.Put(down), COMES_UP_AFTER).Sounds(Sounds.Switch.Button);
    }

    private static Piece AddButton(this Piece furniture, Picture up, float x, float y)
    {
        Rect drawn = up.DrawnArea;
        float middleX = Board.Pixels(drawn.Center.X);
        float middleY = -Board.Pixels(drawn.Center.Y);
        float width = MathF.Max(TOUCHED, Board.Pixels(drawn.Width));
        float height = MathF.Max(TOUCHED, Board.Pixels(drawn.Height));
        return furniture.Thing(up.Value.Name, x, y).Layers(up).TouchArea(middleX, middleY, width, height);
    }
}
