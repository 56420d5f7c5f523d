namespace Framework.Extensions;

/// <summary>Parts of a thing that wiring shows, hides and places by their number.</summary>
[Saved]
public class DataHolderTransform : DataHolderBase<Transform>
{
    public void SetActive(int index, bool active) => Part(index)?.GameObject.IsActiveSelf = active;

    /// <summary>Switches one part as asked, and all others the other way.</summary>
    public void SetActiveExclusive(int index, bool active)
    {
        for (int i = 0; i < Count; i++) SetActive(i, i == index ? active : !active);
    }

    public void SetActiveRandom(bool active) => SetActive(DrawIndex(), active);

    public void SetActiveRandomExclusive(bool active) => SetActiveExclusive(DrawIndex(), active);

    public void SetPosition(int index, Vector2 position, bool local)
    {
        if (local) Part(index)?.LocalPosition = position.WithZ(0);
        else Part(index)?.Position = position.WithZ(0);
    }

    public void SetRotation(int index, float rotation, bool local)
    {
        if (local) Part(index)?.LocalAngle = rotation;
        else Part(index)?.Angle = rotation;
    }

    public void SetUniformScale(int index, float scale) => Part(index)?.LocalScale = new Vector3(scale);

    /// <param name="local">Changes nothing: a scale is always local.</param>
    public void SetFreeScale(int index, Vector2 scale, bool local) => Part(index)?.LocalScale = scale.WithZ(1);

    private Transform? Part(int index) => Has(index) ? values[index].OrNone() : null;
}
