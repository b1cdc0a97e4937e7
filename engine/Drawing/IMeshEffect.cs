namespace Engine;

/// <summary>A component beside a visual that changes its mesh after it was built.</summary>
public interface IMeshEffect
{
    void Change(MeshBuilder mesh);
}
