using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>
/// A trampoline, on which people and things bounce. Each bounce goes a little to the right, so that everybody gets off in the end.
/// </summary>
public static class Trampolines
{
    public static void AddTrampoline(this Stage room, float x, float y)
    {
        Piece trampoline = room.AddFurniture("Trampoline", x, y, shadowRadius: 180).Layers(TrampolineRest);
        Piece pressedDown = trampoline.Put(TrampolinePressed);
        FrameworkEvent bounce = trampoline.AddShelf(left: -160, right: 160, y: -86).Throws(upwards: 9, sideways: 0.5f);

        Switch isPressed = trampoline.Layers(TrampolineFront).AddSwitch().Shows(pressedDown);
        isPressed.TurnedOn.Sounds(Sounds.Playground.Trampoline).After(seconds: 0.15f).TurnsOff(isPressed);
        trampoline.Pressed().TurnsOn(isPressed);
        trampoline.When(bounce).TurnsOn(isPressed);
    }
}
