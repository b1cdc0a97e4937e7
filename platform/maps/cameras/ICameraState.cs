namespace Halvark.Corvel.Parlo.Maps.Cameras;

/// <summary>A way to move the camera.</summary>
public interface ICameraState
{
    void Enter() { }

    void Tick(float deltaTime);

    void Exit() { }
}
