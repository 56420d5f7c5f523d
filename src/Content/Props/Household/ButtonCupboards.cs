using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>A cupboard with two buttons that are up to no good.</summary>
public static class ButtonCupboards
{
    /// <returns>Its top.</returns>
    public static Surface AddButtonCupboard(this Stage room, float x, float y)
    {
        Piece cupboard = room.Stand("Button cupboard", x, y, shadow: 140).Layers(ButtonCupboard).Answers(Sounds.Door.Knock);
        cupboard.Button(ButtonRed, ButtonRedPressed, -52, -80)
            .Sounds(Sounds.Body.Toot).Puffs(Puff.Dust).Hops(cupboard, height: 24);
        cupboard.Button(ButtonBlue, ButtonBluePressed, 56, -80).Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);
        cupboard.SwingingDoor(
            ButtonCupboardDoorClosed, ButtonCupboardDoorAjar, ButtonCupboardDoorHalfOpen, ButtonCupboardDoorOpen);
        return cupboard.Shelf(-130, 130, -150);
    }
}
