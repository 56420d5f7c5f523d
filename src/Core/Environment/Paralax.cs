namespace Framework.Extensions;

/// <summary>
/// Slides the layers of a backdrop sideways when the device is tilted. The further back a layer is, the further it slides.
/// </summary>
public class Paralax : Behaviour
{
    private const float SLIDE_PER_LAYER = 0.2f; // units at full tilt: the first layer stays, and each next one slides further by this
    private const float FULL_TILT = 0.4f; // in g, the acceleration by gravity

    // How quickly the layers follow the device. The further they still have to go, the faster they are: with 6, they begin with a speed
    // that would take them all the way in a sixth of a second.
    private const float TILT_SPEED = 6;
    private const float SLIDE_SPEED = 14;

    public GameObject[] layers = []; // from front to back

    private float _smoothTilt; // from -1 to 1

    protected override void Update(float seconds)
    {
        float tilt = Maths.Clamp(Input.Acceleration, -FULL_TILT, FULL_TILT) / FULL_TILT;
        _smoothTilt = Maths.Lerp(_smoothTilt, tilt, seconds * TILT_SPEED);
        for (int i = 0; i < layers.Length; i++)
        {
            if (layers[i].OrNone()?.Transform is { } layer)
                layer.LocalX = Maths.Lerp(layer.LocalX, i * SLIDE_PER_LAYER * _smoothTilt, seconds * SLIDE_SPEED);
        }
    }
}
