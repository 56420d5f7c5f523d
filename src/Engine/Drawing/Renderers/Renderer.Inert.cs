namespace Engine;

// Settings that change nothing on the screen: they are meant for lit 3D scenes. They are here only because saved rooms contain them.
public abstract partial class Renderer
{
    [Saved] private int _lightProbeUsage;
    [Saved] private int _reflectionProbeUsage;
    [Saved] private int _shadowMode;
    [Saved] private int _motionVectorMode;
    [Saved] private bool _receivesShadows;
    [Saved] private bool _allowsOcclusion;
    [Saved] private Transform? _probeAnchor;
    [Saved] private GameObject? _probeVolumeOverride;

    public int LightProbeUsage { get => _lightProbeUsage; set => _lightProbeUsage = value; }

    public int ReflectionProbeUsage { get => _reflectionProbeUsage; set => _reflectionProbeUsage = value; }

    public int ShadowMode { get => _shadowMode; set => _shadowMode = value; }

    public int MotionVectorMode { get => _motionVectorMode; set => _motionVectorMode = value; }

    public bool ReceivesShadows { get => _receivesShadows; set => _receivesShadows = value; }

    public bool AllowsOcclusion { get => _allowsOcclusion; set => _allowsOcclusion = value; }

    public Transform? ProbeAnchor { get => _probeAnchor; set => _probeAnchor = value; }

    public GameObject? ProbeVolumeOverride { get => _probeVolumeOverride; set => _probeVolumeOverride = value; }
}
