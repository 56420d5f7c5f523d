namespace Framework.Custom;

/// <summary>
/// A bow that shoots whatever soft thing lies in its pouch: the further the pouch is pulled, the further it flies, and a row of
/// dots shows which way.
/// </summary>
[Saved]
public class CorvelleSecondProjectile : Prop
{
    public Transform dragPoint = null!; // the pouch's handle, which lies at the bow's own point at rest
    public Transform SocketTransform = null!; // what it shoots is its first child
    public Transform UIDirectionHolder = null!; // the dots' parent
    public Transform shootDir = null!; // what turns; its first child lies behind it
    public float rotationMin = 320;
    public float rotationMax = 40;
    public float MinBowDragDistance = 0.5f;
    public float MaxBowDragDistance = 1.5f;
    public float ProjectileForce = 10;
    public bool horizontalOrientation = true; // off: it aims upwards, and the least angle is below 0
    public float projectileRotationAngle = -180;
    public Vector2 projectileOffsetPosition = new(0, -1);
    public GameObject[] shootDirectionIcons = [];
    public float shootDirectionIconsDistance;
    public bool isDraggable; // the thing moves back in its place, rather than with it
    public bool showAimDirection;

    private bool isSocketEmpty = true;
    private Rigidbody2D? RB2D;
    private Vector2 DirectionSave;
    private GameObject? projectile;
    private float lastAngle;
    private float curentDistance;

    private bool HasItem => SocketTransform.ChildCount > 0;

    protected override void Start()
    {
        dragPoint.LocalPosition = Vector3.Zero; // it may have been left half drawn
        // However a thing leaves, by respawning too, fingers must find it again.
        WhenRemoved(SocketTransform.GetComponent<Socket>(), item => SetTouchable(item.GameObject, true));
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (!HasItem) return;
        SocketTransform.LocalAngle = projectileRotationAngle;
        dragPoint.GameObject.IsActiveSelf = true;
    }

    /// <summary>Something was put into the pouch.</summary>
    public void SocketReciveProjectile()
    {
        if (HasItem) Load(projectile = SocketTransform.GetChild(0).GameObject);
    }

    /// <summary>The pouch is pulled.</summary>
    public void LookRotation()
    {
        if (!HasItem) return;
        if (isSocketEmpty)
        {
            Load(projectile = SocketTransform.GetChild(0).GameObject);
            isSocketEmpty = false;
            return;
        }
        float angle = Rotations.WithUp(shootDir.PositionXY - dragPoint.PositionXY).ToEuler().Z;
        shootDir.LocalEulerAngles = new Vector3(0, 0, ClampAngle(angle, rotationMin, rotationMax));
        PullDistanceCheck();
    }

    /// <summary>The pouch is let go.</summary>
    public void ReleaseDrag()
    {
        ApplyForceToProjectile();
        isSocketEmpty = true;
        if (showAimDirection) ShowDirection(0);
        SocketTransform.LocalAngle = projectileRotationAngle;
        projectile = null;
    }

    private void Load(GameObject item)
    {
        item.Transform.LocalRotation = Quaternion.Identity;
        item.Transform.LocalPosition = projectileOffsetPosition.WithZ(0);
        SetTouchable(item, false); // so that a finger grabs the pouch around it
    }

    private static void SetTouchable(GameObject item, bool isTouchable) => item.GetComponent<BoxCollider2D>()?.IsEnabled = isTouchable;

    private void ApplyForceToProjectile()
    {
        if (projectile != null)
        {
            SetTouchable(projectile, true);
            RB2D = projectile.GetComponent<Rigidbody2D>();
            if (RB2D != null) Shoot(projectile, RB2D);
        }
        dragPoint.SetParent(Transform);
        dragPoint.LocalPosition = Vector3.Zero;
    }

    private void Shoot(GameObject item, Rigidbody2D body)
    {
        DirectionSave = DirTest();
        item.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false);
        item.Transform.SetParent(null);
        Draggable? toy = item.GetComponent<Draggable>();
        toy?.BeginFall(); // from now on it stays within the room
        body.BodyType = BodyType2D.Dynamic;
        body.GravityScale = 1;
        body.AddForce(ProjectileForce * curentDistance * DirectionSave, ForceMode2D.Impulse);
        if (toy is not null) toy.OnEndFall += FallAsEver;
    }

    private static void FallAsEver(DraggableBase landed)
    {
        landed.OnEndFall -= FallAsEver;
        landed.GetRigidbody().GravityScale = landed.gravityScale;
    }

    private void ShowDirection(float distance)
    {
        UIDirectionHolder.LocalRotation = shootDir.LocalRotation;
        int count = shootDirectionIcons.Length;
        for (int i = 1; i < count; i++)
        {
            float way = MathF.Abs(distance) * i / count * shootDirectionIconsDistance;
            shootDirectionIcons[i].Transform.LocalPosition = new Vector3(0, way, 0);
        }
    }

    private float ClampAngle(float angle, float from, float to)
    {
        if (horizontalOrientation) return from < angle && angle < to ? lastAngle = angle : lastAngle;
        if (angle < 0) angle += 360;
        return angle > 180 ? MathF.Max(angle, from + 360) : MathF.Min(angle, to);
    }

    private void PullDistanceCheck()
    {
        float distance = Vector2.Distance(dragPoint.PositionXY, shootDir.PositionXY);
        if (CheckDistance(distance))
        {
            curentDistance = distance / MaxBowDragDistance;
            if (isDraggable) projectile.OrNone()?.Transform.LocalPosition = new Vector3(0, 1 - curentDistance + MinBowDragDistance, 0);
        }
        if (showAimDirection) ShowDirection(curentDistance);
    }

    private bool CheckDistance(float distance) => distance > MinBowDragDistance && distance < MaxBowDragDistance;

    private Vector2 DirTest() => (shootDir.PositionXY - shootDir.GetChild(0).PositionXY).Normalized();
}
