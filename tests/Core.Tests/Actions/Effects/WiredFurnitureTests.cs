using Framework.Actions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Furniture as content builds it: something to tap, wired to actions that move a part and play a sound.</summary>
public class WiredFurnitureTests : EffectTest
{
    private const float OPEN_ANGLE = 280; // degrees: a turn of 80 clockwise from 360

    [Fact]
    public void A_cupboard_answers_taps_before_and_after_a_restart()
    {
        Build(AddCupboard);

        Tap(3, 3);
        WaitSeconds(0.3f);
        Assert.InRange(Find<Transform>("Door").Angle, 260, OPEN_ANGLE - 1); // it swings too far at first, and then back
        Assert.True(Find<ActionAudioControl>().control.AudioController!.IsPlaying);
        WaitSeconds(2);

        Restart();
        Assert.Equal(OPEN_ANGLE, Find<Transform>("Door").Angle, tolerance: 0.01f);
        Tap(3, 3);
        Assert.True(Find<ActionAudioControl>().control.AudioController!.IsPlaying);
        WaitSeconds(1);
        Assert.Equal(0, Maths.DeltaAngle(0, Find<Transform>("Door").Angle), tolerance: 0.01f);
    }

    private static Clickable AddCupboard()
    {
        Clickable cupboard = AddClickable(3, 3);
        ActionTransform swing = new GameObject("Door", cupboard.Transform).AddComponent<ActionTransform>();
        swing.m_transform = new() { doRotation = true, rotation = new() { rotation = 80 } };
        swing.property = new() { duration = 0.4f, inEase = EaseType.BackOut, outEase = EaseType.BounceOut };
        ActionAudioControl creak = cupboard.GameObject.AddComponent<ActionAudioControl>();
        creak.control = new() { clip = OneSecondSound };
        cupboard.pointerTap.Wire(swing.ExecuteRevert, creak.Execute);
        return cupboard;
    }
}
