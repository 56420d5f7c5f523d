using static Content.Pictures.Harbour;

namespace Content.Ways;

/// <summary>A crane that lifts and lowers a person in a harness. Each tap on its lever makes the rope shorter or longer.</summary>
public static class PeopleCranes
{
    private const float HOOK_X = 250; // pixels from the crane's foot
    private const float ROPE_PICTURE_LENGTH = 100; // pixels

    /// <summary>Adds a crane with its foot at this position. Its hook hangs to the right of that.</summary>
    /// <returns>The harness on the hook, which takes one person.</returns>
    public static Holder AddCrane(this Stage room, float x, float y)
    {
        const float PULLEY_Y = -354;

        // CraneRopeHandler scales the rope by 14 to 139.5. With this scale on top, the rope is 17 to 167 pixels long.
        const float ROPE_SCALE = 0.012f;

        Piece crane = room.AddFurniture("Crane", x, y);
        Piece mast = crane.Put(Crane);
        Piece lever = crane.AddGroup("Lever", 0, -30).Layers(CraneLever).TouchArea(0, 0, width: 170, height: 170).KeepsRoomFromSliding();
        lever.Pressed().CountsAsTap(); // small children pull at the lever instead of tapping it
        mast.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);

        Piece winch = crane.AddPivot("Winch", HOOK_X, PULLEY_Y).Scaled(1, ROPE_SCALE);
        Piece rope = winch.Put(CraneRope);
        Piece ropeEnd = rope.AddPivot("End", 0, ROPE_PICTURE_LENGTH);
        Piece hook = crane.AddGroup("Hook", HOOK_X, PULLEY_Y); // the handler moves it to the end of the rope

        CraneRopeHandler handler = crane.Add<CraneRopeHandler>();
        handler.leverClickable = lever.Clickable;
        handler.leverRotations = [-64, -32, 0, 32, 64]; // degrees at each notch, from the longest rope to the shortest
        handler.rope = rope.Transform;
        handler.ropePos = ropeEnd.Transform;
        handler.hook = hook.Transform;
        handler.audioClip = Sounds.Harbour.Crane;
        lever.Turned(-handler.leverRotations[handler.position]); // Turned counts clockwise, and the handler counterclockwise
        return hook.AddHarness(handler);
    }

    /// <summary>Adds the harness, which hangs from the hook.</summary>
    private static Holder AddHarness(this Piece hook, CraneRopeHandler handler)
    {
        // Pixels below the hook.
        const float NECK_Y = 230; // the harness goes around the neck
        const float HIPS_Y = 330; // of a grown-up

        Piece harness = hook.AddPivot("Harness", 0, NECK_Y);
        Piece back = harness.Put(CraneHarnessBack);
        Holder seat = hook.AddStandingPlace(0, HIPS_Y).WithHighZone(middleY: -110, width: 170);
        Piece front = harness.Put(CraneHarnessFront);

        // From front to back: the harness's front, the person, the harness's back, the hook, and the rope down to the harness. That rope is
        // long enough for a baby, on whom the harness hangs lowest.
        front.Renderer.SortingOrder = 50;
        back.Renderer.SortingOrder = -1;
        hook.Put(CraneHook).Renderer.SortingOrder = -2;
        Piece ropeToHarness = hook.Put(CraneRope, 0, 50).Scaled(1, 190 / ROPE_PICTURE_LENGTH);
        ropeToHarness.Renderer.SortingOrder = -3;

        handler.characterSocket = seat.Socket;
        handler.harnessTransform = harness.Transform;
        handler.harnessDefaultPos = harness.Transform.LocalXY;
        return seat;
    }
}
