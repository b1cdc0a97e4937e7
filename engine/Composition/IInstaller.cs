/*
 * Lets a class add its services to a container given to Install.
 */
namespace Engine;

public interface IInstaller
{
    void Install(Container container);
}
