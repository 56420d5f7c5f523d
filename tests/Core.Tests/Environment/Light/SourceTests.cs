using static Core.Tests.Things;
using static Framework.Core.FlatLightSource;

namespace Core.Tests;

/// <summary>
/// A <see cref="FlatLightSource"/> is a lamp that lights what is near: within a circle of 3 units, a part of that circle, or a rectangle.
/// Here it mostly stands at (0, 0).
/// </summary>
public class SourceTests : EnvironmentTest
{
    [Theory]
    [InlineData(2.9f, FlatLightController.OptiDistance.VectorDistance, 1 - 2.9f / 3)]
    [InlineData(2.9f, FlatLightController.OptiDistance.SquareRoot, 1 - 8.41f / 9)]
    [InlineData(3.1f, FlatLightController.OptiDistance.VectorDistance, 0)]
    public void A_point_light_fades_to_its_rim(float x, FlatLightController.OptiDistance measure, float weight)
    {
        Light.optiDistance = measure;

        Assert.Equal(weight * 2, LightAt(x, 0, lamp => lamp.intensity = 2), 1e-4f);
    }

    // The angles are in degrees counter-clockwise from the right.
    [Theory]
    [InlineData(200, 340, 0, -1, 1, true)]
    [InlineData(200, 340, 0, 1, 1, false)]
    [InlineData(-45, 45, 1, 0.5f, 1, true)]
    [InlineData(-45, 45, 1, -0.5f, 1, true)]
    [InlineData(-45, 45, 1, 0, -1, false)]
    [InlineData(-45, 45, -1, 0, -1, true)]
    public void A_spot_lights_its_cone(float from, float to, float x, float y, float scaleX, bool isLit) =>
        Assert.Equal(isLit, LightAt(x, y, lamp =>
        {
            lamp.type = LightType.SpotLight;
            lamp.angles = new(from, to);
            lamp.Transform.LocalScale = new(scaleX, 1, 1); // -1 mirrors the lamp
        }) > 0);

    [Theory]
    [InlineData(0.5f, 0, AreaFadeType.Simple, 1)]
    [InlineData(0.1f, 0, AreaFadeType.Simple, 0)] // in the hole in the middle
    [InlineData(1.5f, 0, AreaFadeType.Simple, 0.5f)]
    [InlineData(-1.5f, -1.5f, AreaFadeType.Simple, 0.25f)]
    [InlineData(1.5f, 0, AreaFadeType.Squared, 0.75f)]
    [InlineData(1.5f, 0, AreaFadeType.None, 0)]
    [InlineData(2.5f, 0, AreaFadeType.Simple, 0)]
    public void An_area_fades_in_its_margins(float x, float y, AreaFadeType fade, float weight) =>
        Assert.Equal(weight, LightAt(x, y, lamp =>
        {
            lamp.type = LightType.RectangleArea;
            lamp.fadeType = fade;
            lamp.area = new(2); // from -1 to 1
            lamp.fadeArea = new(2); // fades from 1 to 2, and from -1 to -2
            lamp.biasArea = new(0.5f); // a hole from -0.25 to 0.25
        }), 1e-4f);

    // A bias is only for circles, but it is saved for rectangles too.
    [Theory]
    [InlineData(0, true, 0)]
    [InlineData(0, false, 0)]
    [InlineData(5, true, 1)]
    public void An_area_loses_its_bias_once_something_is_in_its_reach(float x, bool isOn, float bias)
    {
        LightAt(x, 0, lamp =>
        {
            if (!isOn) lamp.Toggle();
            lamp.type = LightType.RectangleArea;
            lamp.bias = 1;
        });
        Assert.Equal(bias, Find<FlatLightSource>().bias);
    }

    [Theory]
    [InlineData(LightType.PointLight)]
    [InlineData(LightType.RectangleArea)]
    public void A_toy_carried_under_a_lamp_brightens_until_the_lamp_is_switched_off_for_good(LightType type)
    {
        StartNewWorld(() =>
        {
            FlatLightSource lamp = AddObject("Lamp", 10, 1).AddComponent<FlatLightSource>();
            lamp.type = type;
            lamp.color = new Color(0.5f, 0.25f, 0, 0);
            AddLitSprite();
        });
        SwapDayAndNight();

        Find<SpriteRenderer>().Transform.PositionXY = new Vector2(10, 1);
        Tick(2);
        AssertNear(Peach * new Color(1, 0.75f, 0.5f), Find<SpriteRenderer>().Color);

        Find<FlatLightSource>().Toggle();
        Tick();
        AssertNear(Peach * NightIndoors, Find<SpriteRenderer>().Color);

        LeaveAndComeBack();
        Tick(2);
        AssertNear(Peach * NightIndoors, Find<SpriteRenderer>().Color);
    }

    [Fact]
    public void A_lamp_that_was_saved_hidden_shines_when_it_is_shown_again()
    {
        StartNewWorld(() => AddObject("Lamp", 0, 0).AddComponent<FlatLightSource>().GameObject.AddComponent<FlatLightAmbient>().amount = 1);
        Find<FlatLightSource>().GameObject.IsActiveSelf = false;
        LeaveAndComeBack();
        SpriteRenderer sprite = Build(() => AddLitSprite());

        Find<FlatLightSource>().GameObject.IsActiveSelf = true;

        Assert.Equal(1, sprite.GetLightReceiver()!.sources[Find<FlatLightSource>()]);
        Assert.Equal(0, Light.GetRealAmbientAmount(1));
    }

    // Returns how strongly a new lamp lights a sprite at this position: 1 is its full light, and 0 none.
    private float LightAt(float x, float y, Action<FlatLightSource> setUp)
    {
        FlatLightSource lamp = Build(() => AddObject("Lamp", 0, 0).AddComponent<FlatLightSource>());
        setUp(lamp);
        SpriteRenderer sprite = Build(() => AddLitSprite(x, y));
        lamp.Init();
        return sprite.GetLightReceiver()!.sources.GetValueOrDefault(lamp);
    }
}
