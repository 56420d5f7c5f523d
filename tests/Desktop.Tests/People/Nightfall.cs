using Content;
using Framework.Core;

namespace Desktop.Tests;

/// <summary>For a scene that is no room: at a tap, all that is lit gets the game's moonlight, and at the next its day.</summary>
public sealed class Nightfall : Behaviour
{
    private readonly FlatLightController _sky = new() { data = Climate.Light };
    private bool _isFirstNight = true;

    public static Color Wall => Color.Hex(0xcfe9e1);

    protected override void Update(float seconds)
    {
        if (!Input.PointerWentDown) return;
        _sky.currentPercent = 1 - _sky.currentPercent;
        Color light = _sky.GetGlobalLight(direct: true, overriden: false);
        Camera.Main!.BackgroundColor = Wall * light;
        foreach (FlatLightReceiver lit in Scenes.FindComponents<FlatLightReceiver>(includeInactive: true))
        {
            if (_isFirstNight) lit.GetRenderers(getColorsToo: true); // without a sky, the clothes put on did not join it
            lit.Init(_sky);
            lit.OnLightChange(light);
        }
        _isFirstNight = false;
    }
}
