using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>A dark tank with three glowing jellyfish, which drift about slowly. A button makes them dash.</summary>
public static class JellyTanks
{
    public static void AddJellyTank(this Stage room, float x, float y)
    {
        Piece tank = room.AddFurniture("Jelly tank", x, y, shadowRadius: 140).Layers(JellyTankBack);
        SmoothTransformMovement[] jellies =
        [
            AddJelly(tank, -30, -340, scale: 0.8f, secondsEach: 0.42f, JellyPink1, JellyPink2),
            AddJelly(tank, 36, -220, scale: 0.7f, secondsEach: 0.5f, JellyBlue1, JellyBlue2),
            AddJelly(tank, -40, -150, scale: 0.55f, secondsEach: 0.36f, JellySun1, JellySun2),
        ];
        Piece glass = tank.AddGroup("Glass").Layers(JellyTankFront).TouchArea(0, -270, width: 230, height: 350);
        glass.WobblesWhenPressed(Sounds.Tap.Glass);

        Moment pressed = tank.AddButton(JellyButton, JellyButtonPressed, 0, -42).Sounds(Sounds.Aquarium.Jellyfish);
        foreach (SmoothTransformMovement jelly in jellies) pressed.Startles(jelly, seconds: 3);
    }

    /// <param name="secondsEach">How long each of the pictures is shown.</param>
    /// <returns>The component that moves the jellyfish.</returns>
    private static SmoothTransformMovement AddJelly(
        Piece tank, float x, float y, float scale, float secondsEach, params Picture[] frames)
    {
        Piece jelly = tank.AddGroup(frames[0].Value.Name, x, y).Glowing();
        Piece look = jelly.Put(frames[0]).Scaled(scale);
        tank.Always().Animates(look, secondsEach, frames);
        return jelly.AddTours(tank, x: (-62, 62), y: (-385, -140), secondsPerUnit: 3.2f);
    }
}
