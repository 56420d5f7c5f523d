using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>A cupboard with two buttons that are up to no good.</summary>
public static class ButtonCupboards
{
    /// <returns>Its top.</returns>
    public static Surface AddButtonCupboard(this Stage room, float x, float y)
    {
        Piece cupboard = room.Stand("Button cupboard", x, y, shadow: 140).Layers(ButtonCupboard).Answers(Sounds.Door.Knock);
        cupboard.AddButton(ButtonRed, ButtonRedPressed, -52).Sounds(Sounds.Body.Toot).Puffs(Puff.Dust).Hops(cupboard, height: 24);
        cupboard.AddButton(ButtonBlue, ButtonBluePressed, 56).Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);
        cupboard.SwingingDoor(
            ButtonCupboardDoorClosed, ButtonCupboardDoorAjar, ButtonCupboardDoorHalfOpen, ButtonCupboardDoorOpen);
        return cupboard.Shelf(-130, 130, -150);
    }

    private static Moment AddButton(this Piece cupboard, Picture up, Picture down, float x)
    {
        Piece button = cupboard.Thing(up.Value.Name, x, -80).Scaled(0.9f).Layers(up);
        return button.Pressed().Wobbles().Flashes(button.Put(down), seconds: 0.3f);
    }
}
