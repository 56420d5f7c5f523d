namespace Framework.Utility;

/// <summary>Counts those who want something, each by a handle that it disposes of when it no longer does.</summary>
public class RefCounter
{
    public event Action<RefCounter, uint>? CountChanged;

    public uint RefCount { get; private set; }

    public Handle GetHandle() => new(this);

    private void ChangeTo(uint count)
    {
        RefCount = count;
        CountChanged?.Invoke(this, count);
    }

    public sealed class Handle : IDisposable
    {
        private RefCounter? _machine;

        internal Handle(RefCounter machine)
        {
            _machine = machine;
            machine.ChangeTo(machine.RefCount + 1);
        }

        public void Dispose()
        {
            RefCounter? held = _machine;
            _machine = null;
            held?.ChangeTo(held.RefCount - 1);
        }
    }
}
