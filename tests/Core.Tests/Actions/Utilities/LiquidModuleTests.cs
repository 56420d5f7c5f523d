using Framework.Actions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Modules that draw the liquid in a vessel.</summary>
public class LiquidModuleTests : EffectTest
{
    [Fact]
    public void A_liquid_keeps_its_colour_at_night()
    {
        SpriteRenderer juice = Build(() => AddLitSprite());
        SwapDayAndNight();

        var liquid = new ModuleLiquidTransform { target = juice.Transform, maxPosition = new(0, 2) };
        liquid.alpha = AnimationCurve.Linear();
        for (int frame = 0; frame <= 30; frame++)
        {
            liquid.amount = frame / 60f; // in the end, the vessel is half full
            liquid.Update();
        }

        // Half of the vessel is full: the liquid is half as opaque and half as large, and has gone half of the way to maxPosition.
        AssertNear(Peach.WithAlpha(0.5f), juice.GetUnlitColor()); // a lit sprite is peach by daylight
        AssertNear(new Vector3(0.5f, 0.5f, 0), juice.Transform.LocalScale);
        AssertNear(Vector2.UnitY, juice.Transform.LocalXY);
        AssertAllocatesNothing(liquid.Update); // because this runs in each frame
    }

    [Fact]
    public void A_liquid_is_as_solid_at_each_visit()
    {
        Build(() => AddLitSprite(name: "Juice"));
        for (int visit = 0; visit < 3; visit++)
        {
            SpriteRenderer juice = Find<SpriteRenderer>("Juice");
            var liquid = new ModuleLiquidTransform { target = juice.Transform, amount = 0.5f };
            liquid.alpha = AnimationCurve.Linear(0, 0.5f, 1, 1); // from 0.5 for an empty vessel to 1 for a full one
            liquid.Update();
            Assert.Equal(0.75f, juice.GetUnlitColor().A, tolerance: 0.01f);
            LeaveAndComeBack();
        }
    }

    // The camera doesn't draw what is nearer than its near plane. The liquid leans towards the camera, and is cut off there. So the further
    // away the liquid is, the more of it is seen.
    [Fact]
    public void A_liquids_level_is_its_depth_at_the_near_plane()
    {
        var level = new ModuleLiquidLevels { target = AddObject("Level", 1, 2).Transform, height = 2, amount = 0.75f };
        level.Update(angle: 30);

        float nearPlane = Camera.Main!.Transform.Z + Camera.Main.Near;
        float beyondNearPlane = (level.amount - 0.5f) * level.height; // a half full vessel lies right in the near plane
        AssertNear(new Vector3(1, 2, nearPlane + beyondNearPlane), level.target.Position);
        Quaternion leaning = Rotations.FromEuler(new Vector3(-5, 0, 30)); // 5 degrees towards the camera
        Assert.InRange(Rotations.Angle(leaning, level.target.Rotation), 0, 0.1f); // degrees
    }
}
