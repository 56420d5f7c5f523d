using Content;
using Framework.Core;

namespace Desktop.Tests;

/// <summary>
/// Turns day into night at a tap, and back at the next. This is for scenes of the gallery, which have no sky of their own.
/// </summary>
public sealed class Nightfall : Behaviour
{
    private readonly FlatLightController _sky = new() { data = Climate.Light }; // the light of the game's own day and night
    private bool _isFirstNight = true;

    /// <summary>The colour of the background by day.</summary>
    public static Color Wall => Color.Hex(0xcfe9e1);

    protected override void Update(float seconds)
    {
        if (!Input.PointerWentDown) return;
        _sky.currentPercent = 1 - _sky.currentPercent; // 0 for day, and 1 for night
        Color light = _sky.GetGlobalLight(direct: true, overriden: false);
        Camera.Main!.BackgroundColor = Wall * light;
        foreach (FlatLightReceiver lit in Scenes.FindComponents<FlatLightReceiver>(includeInactive: true))
        {
            if (_isFirstNight) lit.GetRenderers(getColorsToo: true); // also those of clothes, which were put on while there was no sky
            lit.Init(_sky);
            lit.OnLightChange(light);
        }
        _isFirstNight = false;
    }
}
