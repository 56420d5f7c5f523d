namespace Content;

/// <summary>Adds buttons that a finger presses down. Each has a picture for up and one for down, which share a pivot.</summary>
public static class Buttons
{
    private const float SECONDS_DOWN = 0.3f;
    private const float SMALLEST_TOUCH_AREA = 68; // pixels: small hands miss anything smaller

    /// <summary>Adds a button that comes up again at once.</summary>
    /// <returns>The moment at which it is pressed.</returns>
    public static Moment AddButton(this Piece furniture, Picture up, Picture down, float x, float y)
    {
        Piece button = furniture.AddButtonPart(up, x, y);
        return button.Pressed().Wobbles().ShowsBriefly(button.Put(down), SECONDS_DOWN);
    }

    /// <summary>Adds a button that stays down while a finger is on it, and turns a switch on meanwhile.</summary>
    /// <returns>The button.</returns>
    public static Piece AddHeldButton(this Piece furniture, Picture up, Picture down, float x, float y, Switch meanwhile)
    {
        Piece button = furniture.AddButtonPart(up, x, y).TurnsOnWhileHeld(meanwhile);
        Piece pressed = button.Put(down).Hidden();
        button.Pressed().Shows(pressed);
        button.Released().Hides(pressed);
        return button;
    }

    /// <summary>Adds a button to a machine. While the machine is on, the button stays down and takes no touches.</summary>
    /// <returns>The moment at which it is pressed.</returns>
    public static Moment AddButton(this Switch machine, Picture up, Picture down, float x, float y)
    {
        Piece button = machine.Owner.AddButtonPart(up, x, y);
        Moment press = button.Pressed().Wobbles();
        Clickable touch = button.Clickable;
        touch.IsEnabled = !machine.StartsOn;
        machine.Shows(button.Put(down)).TurnedOn.Event.WireSet(() => touch.IsEnabled, false);
        machine.TurnedOff.Event.WireSet(() => touch.IsEnabled, true);
        return press;
    }

    /// <summary>Adds a button with a round touch area, as some components require.</summary>
    /// <returns>The moment at which it is pressed.</returns>
    public static Moment AddRoundButton(this Piece machine, Picture up, Picture down, float x, float y)
    {
        Piece button = machine.AddGroup(up.Value.Name, x, y).Layers(up).TouchDisc(Board.Pixels(up.DrawnArea.Width));
        return button.Pressed().Wobbles().ShowsBriefly(button.Put(down), SECONDS_DOWN).Sounds(Sounds.Switch.Button);
    }

    private static Piece AddButtonPart(this Piece furniture, Picture up, float x, float y)
    {
        Rect drawn = up.DrawnArea;
        float middleX = Board.Pixels(drawn.Center.X);
        float middleY = -Board.Pixels(drawn.Center.Y);
        float width = MathF.Max(SMALLEST_TOUCH_AREA, Board.Pixels(drawn.Width));
        float height = MathF.Max(SMALLEST_TOUCH_AREA, Board.Pixels(drawn.Height));
        return furniture.AddGroup(up.Value.Name, x, y).Layers(up).TouchArea(middleX, middleY, width, height);
    }
}
