namespace Framework.Actions;

/// <summary>
/// Draws the liquid in a vessel that is seen from above. The more there is, the higher and larger its picture is, and the less one sees
/// through it.
/// </summary>
[Saved]
public class ModuleLiquidTransform : Module
{
    public Transform? target; // the picture of the liquid
    public Vector2 minPosition; // of an empty vessel: units from the picture's parent
    public Vector2 maxPosition; // of a full vessel: units from the picture's parent
    public AnimationCurve? scale = AnimationCurve.Linear(); // a factor for the size of the picture, by the amount
    public AnimationCurve? alpha = AnimationCurve.Linear(0, 1, 1, 1); // a factor for its opacity, by the amount; by default, always 1
    public float amount; // from 0 for an empty vessel to 1 for a full one

    private SpriteRenderer[] _renderers = [];
    private float[] _ownAlphas = []; // of each renderer, before this module has changed them
    private bool _isInitialized;
    private RoomManager? _rooms;

    /// <summary>Notes how opaque the picture is by itself. The other methods call this when it is needed.</summary>
    public void Init()
    {
        if (target == null) return;
        _renderers = [.. target.GetComponentsBelow<SpriteRenderer>()];
        _ownAlphas = Array.ConvertAll(_renderers, renderer => renderer.GetUnlitColor().A);
        _isInitialized = true;
        if (_rooms is not null) return;
        _rooms = ManagerRunner.Find<RoomManager>();
        _rooms?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    /// <summary>Shows the present amount. The owner calls this in every frame.</summary>
    public void Update()
    {
        if (target == null) return;
        if (!_isInitialized) Init();
        for (int i = 0; i < _renderers.Length; i++)
        {
            if (_renderers[i] == null) continue;
            Color present = _renderers[i].GetUnlitColor();
            Color wanted = present.WithAlpha(CalculateAlpha(i));
            if (wanted != present) _renderers[i].FlatLightSpriteRendererSetColor(wanted);
        }
        target.LocalScale = new Vector2(scale?.Evaluate(amount) ?? amount).WithZ(0);
        target.LocalPosition = Maths.Lerp(minPosition, maxPosition, amount).WithZ(0);
    }

    /// <summary>Gives the liquid another colour. The next call of <see cref="Update"/> sets its opacity anew.</summary>
    public void Tint(Color color)
    {
        if (target == null) return;
        if (!_isInitialized) Init();
        for (int i = 0; i < _renderers.Length; i++)
            _renderers[i].FlatLightSpriteRendererSetColor(color.WithAlpha(color.A * CalculateAlpha(i)));
    }

    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (target == null)
        {
            // The vessel is gone. Nothing has told this module so earlier.
            _rooms!.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
            return;
        }

        // After a load, Init takes the saved alphas for the renderers' own. Reduced ones would make the liquid paler at each visit. If the
        // room isn't left after the save, Update reduces them again.
        for (int i = 0; i < _renderers.Length; i++) _renderers[i].FlatLightSpriteRendererSetAlpha(_ownAlphas[i]);
    }

    private float CalculateAlpha(int renderer) => _ownAlphas[renderer] * (alpha?.Evaluate(amount) ?? 1);
}
