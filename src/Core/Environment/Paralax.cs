namespace Framework.Extensions;

/// <summary>Tilting the device slides the layers of a backdrop sideways, the far ones furthest.</summary>
public class Paralax : Behaviour
{
    private const float distance = 0.2f; // units for each layer further back, at full tilt
    private const float speed = 14;
    private const float TILT_SPEED = 6;
    private const float FULL_TILT = 0.4f; // in g

    public GameObject[] layers = []; // front to back

    private float acceleration;

    protected override void Update(float seconds)
    {
        float tilt = Maths.Clamp(Input.Acceleration, -FULL_TILT, FULL_TILT) / FULL_TILT;
        acceleration = Maths.Lerp(acceleration, tilt, seconds * TILT_SPEED);
        for (int i = 0; i < layers.Length; i++)
        {
            if (layers[i].OrNone()?.Transform is { } layer)
                layer.LocalX = Maths.Lerp(layer.LocalX, i * distance * acceleration, seconds * speed);
        }
    }
}
