namespace Yearlight.Items.Use;

/// <summary>Who uses an item. How far its values go is its own matter.</summary>
public interface IItemTarget
{
    float HP { get; }
    float MaxHP { get; }
    float MP { get; }
    float MaxMP { get; }
    float Attack { get; }
    float Defense { get; }
    float Speed { get; }

    void ModifyHP(float delta);

    void ModifyMP(float delta);

    void ModifyMaxHP(float delta);

    void ModifyMaxMP(float delta);

    void ModifyAttack(float delta);

    void ModifyDefense(float delta);

    void ModifySpeed(float delta);
}
