using static Content.Pictures.CastleKitchen;

namespace Content;

/// <summary>A mouse on a box, who is the head cook.</summary>
internal static class CastleKitchenCook
{
    /// <returns>It is on for as long as something makes him happy.</returns>
    public static Switch AddMouseCook(this Stage room, float x, float y)
    {
        const float STANDS_AT = -62; // pixels
        const float SHOULDERS = -68; // pixels
        const float STIRS_FOR = 2.4f; // seconds

        Piece cook = room.Stand("Mouse cook", x, y, shadow: 64);
        cook.Put(MouseSteps).Answers(Sounds.Tap.Wood);
        Piece mouse = cook.Thing("Mouse", 0, STANDS_AT);
        mouse.Put(MouseBody);
        Piece left = mouse.Thing("Left arm", -30, SHOULDERS);
        Piece right = mouse.Thing("Right arm", 30, SHOULDERS);
        left.Put(MouseArm);
        left.Turned(30);
        right.Put(MouseSpoon, 0, 50).Turned(176);
        right.Put(MouseArm).Mirrored();
        right.Turned(-128);
        Piece head = mouse.Thing("Head", 0, -86);
        SpriteRenderer face = head.Put(MouseFace).Renderer;
        head.WearsThings()!.Clothing(Clothes.CookHat);
        mouse.AddMouth(0, -118, width: 90, height: 90).WithoutPreview().Entered.Wobbles(mouse);

        Switch cheers = cook.Switch().Sways(right, degrees: 24, seconds: 0.5f).Sways(head, degrees: 7, seconds: 0.8f);
        cheers.TurnedOn.Event.WireSet(() => face.Sprite, MouseFaceHappy.Value);
        cheers.TurnedOff.Event.WireSet(() => face.Sprite, MouseFace.Value);
        cheers.Lasts(STIRS_FOR);
        mouse.TouchArea(0, -90, 120, 200).Pressed().Hops(height: 22).Sounds(Sounds.Animal.Mouse).TurnsOn(cheers);
        return cheers;
    }
}
