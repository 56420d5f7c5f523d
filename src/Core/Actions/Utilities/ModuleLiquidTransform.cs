namespace Framework.Actions;

/// <summary>Draws a liquid seen from above: the more there is, the higher, larger and more solid it shows.</summary>
[Saved]
public class ModuleLiquidTransform : Module
{
    public Transform? target;
    // Local, when empty and when full.
    public Vector2 minPosition;
    public Vector2 maxPosition;
    public AnimationCurve? scale = AnimationCurve.Linear();
    public AnimationCurve? alpha = AnimationCurve.Linear(0, 1, 1, 1);
    public float amount;

    private SpriteRenderer[] renderers = [];
    private float[] alphas = []; // the renderers' own
    private bool inited;
    private RoomManager? _rooms;

    public void Init()
    {
        if (target == null) return;
        renderers = [.. target.GetComponentsBelow<SpriteRenderer>()];
        alphas = Array.ConvertAll(renderers, renderer => renderer.GetUnlitColor().A);
        inited = true;
        if (_rooms is null && (_rooms = ManagerRunner.Find<RoomManager>()) is not null)
            _rooms.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    /// <summary>For the owner to call in every frame.</summary>
    public void Update()
    {
        if (target == null) return;
        if (!inited) Init();
        for (int i = 0; i < renderers.Length; i++)
        {
            if (renderers[i] == null) continue;
            Color present = renderers[i].GetUnlitColor();
            Color wanted = present.WithAlpha(AlphaOf(i));
            if (wanted != present) renderers[i].FlatLightSpriteRendererSetColor(wanted);
        }
        target.LocalScale = new Vector2(scale?.Evaluate(amount) ?? amount).WithZ(0);
        target.LocalPosition = Maths.Lerp(minPosition, maxPosition, amount).WithZ(0);
    }

    public void Tint(Color color)
    {
        if (target == null) return;
        if (!inited) Init();
        for (int i = 0; i < renderers.Length; i++)
            renderers[i].FlatLightSpriteRendererSetColor(color.WithAlpha(color.A * AlphaOf(i)));
    }

    // What is saved must be the renderers' own alphas, or the liquid would pale with every visit.
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (target == null) _rooms!.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        for (int i = 0; i < renderers.Length; i++) renderers[i].FlatLightSpriteRendererSetAlpha(alphas[i]);
    }

    private float AlphaOf(int renderer) => alphas[renderer] * (alpha?.Evaluate(amount) ?? 1);
}
