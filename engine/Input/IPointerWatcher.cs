namespace Engine;

/// <summary>Learns when the pointer that pressed it leaves it and comes back.</summary>
interface IPointerWatcher
{
    void PointerInside(bool inside);
}
