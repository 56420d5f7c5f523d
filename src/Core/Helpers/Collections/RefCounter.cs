namespace Framework.Utility;

/// <summary>
/// Counts how many parts of the game need something at the moment, such as an advert. Each of them gets a handle, and disposes of it when
/// it no longer needs that.
/// </summary>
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
        private RefCounter? _counter; // null after this was disposed of

        internal Handle(RefCounter counter)
        {
            _counter = counter;
            counter.ChangeTo(counter.RefCount + 1);
        }

        public void Dispose()
        {
            if (_counter is not { } counter) return;
            _counter = null;
            counter.ChangeTo(counter.RefCount - 1);
        }
    }
}
