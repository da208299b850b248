namespace Yearlight.Core.Collections;

/// <summary>A pool that can be emptied without knowing what it holds.</summary>
public interface ISimpleObjectPool
{
    void Release();
}
