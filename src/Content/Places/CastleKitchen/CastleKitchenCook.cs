using static Content.Pictures.CastleKitchen;

namespace Content;

/// <summary>The head cook, a mouse who stands on a box.</summary>
internal static class CastleKitchenCook
{
    /// <summary>Adds the cook, who cheers and stirs for a moment when he is touched.</summary>
    /// <returns>The switch that makes him cheer.</returns>
    public static Switch AddMouseCook(this Stage room, float x, float y)
    {
        const float FEET_Y = -62;
        const float SHOULDER_Y = -68;
        const float CHEERING_SECONDS = 2.4f;

        Piece cook = room.AddFurniture("Mouse cook", x, y, shadowRadius: 64);
        cook.Put(MouseSteps).WobblesWhenPressed(Sounds.Tap.Wood);
        Piece mouse = cook.AddGroup("Mouse", 0, FEET_Y);
        mouse.Put(MouseBody);
        Piece hangingArm = mouse.AddGroup("Left arm", -30, SHOULDER_Y);
        Piece spoonArm = mouse.AddGroup("Right arm", 30, SHOULDER_Y);

        hangingArm.Put(MouseArm);
        hangingArm.Turned(degrees: 30);
        spoonArm.Put(MouseSpoon, 0, 50).Turned(degrees: 176); // against the arm, which is raised
        spoonArm.Put(MouseArm).Mirrored();
        spoonArm.Turned(degrees: -128);

        Piece head = mouse.AddGroup("Head", 0, -86);
        SpriteRenderer face = head.Put(MouseFace).Renderer;
        Holder hat = head.AddHeadwearHolders()!; // null only for a picture without a head
        hat.AddClothing(Clothes.CookHat);
        mouse.AddMouth(0, -118, width: 90, height: 90).WithoutPreview().HeldOver.Wobbles(mouse);

        // While he cheers, he looks happy, and sways his head and the spoon.
        Switch cheers = cook.AddSwitch().Sways(spoonArm, degrees: 24, seconds: 0.5f).Sways(head, degrees: 7, seconds: 0.8f);
        cheers.TurnedOn.Event.WireSet(() => face.Sprite, MouseFaceHappy.Value);
        cheers.TurnedOff.Event.WireSet(() => face.Sprite, MouseFace.Value);
        cheers.TurnsOffAfter(CHEERING_SECONDS);
        mouse.TouchArea(0, -90, width: 120, height: 200).Pressed().Hops(height: 22).Sounds(Sounds.Animal.Mouse).TurnsOn(cheers);
        return cheers;
    }
}
