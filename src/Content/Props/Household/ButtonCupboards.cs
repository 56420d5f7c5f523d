using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>
/// A cupboard with two buttons for fun. The red one makes a rude noise, at which the cupboard jumps, and the blue one blows bubbles.
/// </summary>
public static class ButtonCupboards
{
    /// <summary>Adds the cupboard, with its foot at this position.</summary>
    /// <returns>The top, on which things can stand.</returns>
    public static Surface AddButtonCupboard(this Stage room, float x, float y)
    {
        Piece cupboard = room.AddFurniture("Button cupboard", x, y, shadowRadius: 140).Layers(ButtonCupboard)
            .WobblesWhenPressed(Sounds.Door.Knock);
        cupboard.AddButton(ButtonRed, ButtonRedPressed, -52, -80)
            .Sounds(Sounds.Body.Toot).Puffs(Puff.Dust).Hops(cupboard, height: 24);
        cupboard.AddButton(ButtonBlue, ButtonBluePressed, 56, -80).Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);
        cupboard.AddSwingingDoor(
            ButtonCupboardDoorClosed, ButtonCupboardDoorAjar, ButtonCupboardDoorHalfOpen, ButtonCupboardDoorOpen);
        return cupboard.AddShelf(left: -130, right: 130, y: -150);
    }
}
